#pragma once

#include "engine/object/Callback.h"

#include <filesystem>

namespace engine {

class Picture;

/// The player's own pictures. On a computer they are a folder; a phone asks its owner first.
class Gallery {
public:
    enum class Access { Unasked, Granted, Refused };

    virtual ~Gallery() = default;
    virtual Access access() const { return Access::Granted; }
    virtual void ask(const Callback<void(Access)>& answered) { answered(access()); }
    /// Where its owner can change a refusal. False when there is no such place.
    virtual bool openSettings() { return false; }
    /// Where its pictures of the game are.
    virtual std::filesystem::path folder() const;
    /// Under the name of a PNG file.
    virtual void save(const Picture& picture, const std::string& name);
};

Gallery& gallery();
/// A phone's own code does this before the game starts.
void setGallery(std::unique_ptr<Gallery> gallery);

} // namespace engine
