#include "engine/store/FileLock.h"

#include "engine/store/Database.h"

#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace engine {

/// The lock lies on a file of its own, because the one that it guards may be put aside.
FileLock::FileLock(const std::filesystem::path& file, Use use)
    : descriptor_(open((file.string() + ".lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600)) {
    if (descriptor_ < 0) throw Unwritable(file, std::strerror(errno));
    isFirst_ = flock(descriptor_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK; // some disks know no locks
    if (isFirst_) return;
    if (use == Alone) {
        close(descriptor_);
        throw Error("The game is running already, with the save in " + file.parent_path().string() + ".");
    }
    share();
}

void FileLock::share() { flock(descriptor_, LOCK_SH); }

FileLock::~FileLock() { close(descriptor_); }

} // namespace engine
