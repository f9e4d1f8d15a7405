/*
 * Swaps entries in the system call table of SQLite's "unix" VFS for functions that fail with a
 * fixed `errno`, until the destructor restores them.
 */
#include "tests/support/BadDisk.h"

#include <sqlite3.h>
#include <sys/types.h>

#include <cerrno>

namespace dov {
namespace {

ssize_t writeWithoutRoom(int, const void*, size_t, off_t) {
    errno = ENOSPC;
    return -1;
}

int openWithoutRight(const char*, int, int) {
    errno = EACCES;
    return -1;
}

/// Replaces one of SQLite's system calls. A null name restores all.
template <class Call>
void replace(const char* name, Call* call) {
    sqlite3_vfs* const files = sqlite3_vfs_find("unix");
    files->xSetSystemCall(files, name, reinterpret_cast<sqlite3_syscall_ptr>(call));
}

}  // namespace

BadDisk::BadDisk(Fault fault) {
    if (fault == forbidden) {
        replace("open", openWithoutRight);
    } else {
        // Which of the two SQLite calls depends on its build, so both must fail.
        replace("pwrite", writeWithoutRoom);
        replace("pwrite64", writeWithoutRoom);
    }
}

// The type is spelled out because it can't be deduced from `nullptr`.
BadDisk::~BadDisk() { replace<void()>(nullptr, nullptr); }

}  // namespace dov
