/*
 * Declares the functions that answer requests about other players; each takes the request as a
 * Call and returns the Json to reply with, which is empty where a change has nothing to tell.
 */
#pragma once

#include "server/Call.h"

// Players among each other: names, friends, help, ranks, visits.

namespace server {

engine::Json makeTag(const Call& call);
engine::Json changeName(const Call& call);
engine::Json changeImage(const Call& call);
engine::Json getTag(const Call& call);
engine::Json getTagByNumber(const Call& call);
engine::Json getRandomTags(const Call& call);

engine::Json getSocialInfo(const Call& call);
engine::Json getBookmarks(const Call& call);
engine::Json addBookmark(const Call& call);
engine::Json deleteBookmark(const Call& call);

engine::Json harvestPoints(const Call& call);
// Adds without looking at the round; harvestPoints checks that first and then ends here.
engine::Json addPoints(const Call& call);
engine::Json helpFriend(const Call& call);
engine::Json getHelpers(const Call& call);
engine::Json getHelpersOfRound(const Call& call);
engine::Json getHallOfFame(const Call& call);

engine::Json visit(const Call& call);
engine::Json visitByNumber(const Call& call);

} // namespace server
