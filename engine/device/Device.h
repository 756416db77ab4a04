#pragma once

#include <filesystem>
#include <memory>
#include <string>

namespace engine {

/// The machine that the game runs on. This one is any computer; a phone's own derives from it.
class Device {
public:
    virtual ~Device() = default;

    virtual std::string id() const; ///< the same for as long as the game stays installed
    virtual std::string model() const;
    virtual std::string name() const; ///< that its owner gave it
    virtual std::string system() const;
    int memory() const; ///< megabytes

    std::string language() const;                              ///< de, zh-Hans
    std::string country() const;                               ///< DE; "" when nobody knows
    void setLocale(const std::string& locale);                 ///< de_DE, for this game and one that it starts
    virtual std::string networkOperator() const { return ""; } ///< the number of its telephone network: 26201

    /// A page, a mail to write or an app's page in its shop. Anything else is refused: servers send addresses, too.
    void open(const std::string& address);

    // Other apps, by the names that their shop knows them by
    virtual bool hasApp(const std::string&) const { return false; }
    virtual bool startApp(const std::string&) { return false; }
    /// Lets the player pass on a picture with a text, in an app of choice when none is given.
    virtual void share(const std::filesystem::path& picture, const std::string& text = "", const std::string& app = "");
};

Device& device();
/// A phone's own code does this before the game starts.
void setDevice(std::unique_ptr<Device> device);

} // namespace engine
