#include "game/core/save/SaveLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>

namespace dov {

SaveLock::~SaveLock() {
    if (file >= 0) close(file);
}

bool SaveLock::take(const std::string& path) {
    if (file < 0) file = open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    // Without a lock file the folder can't be written, which SQLite reports more precisely.
    return file < 0 || flock(file, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

}  // namespace dov
