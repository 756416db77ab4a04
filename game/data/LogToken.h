#pragma once

/// What the game tells its makers of, by the names under which they count it.
namespace DefsValue::LogToken {

inline constexpr const char* PF_LOGIN_START = "PFLogin_Start";
inline constexpr const char* PF_LOGIN_DONE = "PFLogin_Done";
inline constexpr const char* USER_LOAD_START = "UserLoad_Start";
inline constexpr const char* USER_LOAD_DONE = "UserLoad_Done";
inline constexpr const char* GAMESTART = "funnel_01";
inline constexpr const char* TITLE = "funnel_03";

} // namespace DefsValue::LogToken
