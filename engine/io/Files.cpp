/*
 * Finds, reads and replaces files. Reading goes through `find`, which tries the search paths in
 * order and then the pack, while writing, removing and renaming take the given path as it is. One
 * mutex guards the writable folder, the pack and the search paths. `write` fills a temporary file
 * beside the target, syncs it and renames it over the target, so a reader sees either the old or
 * the new content.
 */
#include "engine/io/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <filesystem>
#include <mutex>

namespace dov::files {
namespace {

// Not recursive: code that holds it must not call a function here that locks it too.
std::mutex guard;
// No file can be created under this path, so nothing is written before a folder is set.
std::string writable = "/dev/null/";
std::string pack;
std::vector<std::string> paths;

std::string asFolder(std::string folder) {
    // An empty folder stays empty, as a slash would turn it into the root folder.
    if (!folder.empty() && folder.back() != '/') folder += '/';
    return folder;
}

bool isFile(const std::string& path) {
    struct stat info{};
    return stat(path.c_str(), &info) == 0 && S_ISREG(info.st_mode);
}

bool isFullPath(const std::string& path) { return !path.empty() && path[0] == '/'; }

bool writeAll(int file, const std::string& bytes) {
    // The system may write fewer bytes than asked, so the loop goes on from where it stopped. An
    // interrupted call is repeated.
    for (size_t done = 0; done < bytes.size();) {
        const ssize_t count = ::write(file, bytes.data() + done, bytes.size() - done);
        if (count < 0 && errno == EINTR) continue;
        if (count <= 0) return false;
        done += static_cast<size_t>(count);
    }
    // Without this, a power failure may leave an empty file under the new name.
    return fsync(file) == 0;
}

/// Writes the folder to disk, as a rename may otherwise not survive a power failure.
void syncFolderOf(const std::string& path) {
    const int folder = open(std::filesystem::path(path).parent_path().c_str(), O_RDONLY | O_CLOEXEC);
    // Errors are ignored here, because the rename itself has already succeeded.
    if (folder < 0) return;
    fsync(folder);
    close(folder);
}

}  // namespace

std::string writableFolder() {
    std::lock_guard lock(guard);
    return writable;
}

void setWritableFolder(const std::string& folder) {
    std::lock_guard lock(guard);
    writable = asFolder(folder);
}

void setPack(const std::string& folder) {
    std::lock_guard lock(guard);
    // An absolute path keeps the pack valid when the working directory changes later.
    pack = folder.empty() ? folder : asFolder(std::filesystem::absolute(folder).lexically_normal());
}

void setSearchPaths(std::vector<std::string> newPaths) {
    std::lock_guard lock(guard);
    paths = std::move(newPaths);
}

void addSearchPath(const std::string& path) {
    std::lock_guard lock(guard);
    paths.push_back(path);
}

std::string find(const std::string& name) {
    if (name.empty()) return {};
    if (isFullPath(name)) return isFile(name) ? name : std::string();
    std::lock_guard lock(guard);
    for (const std::string& path : paths) {
        // With the pack "/app/" and the path "hd", "a.png" is looked for at "/app/hd/a.png". A
        // full search path stands without the pack.
        std::string full = (isFullPath(path) ? "" : pack) + asFolder(path) + name;
        if (isFile(full)) return full;
    }
    return isFile(pack + name) ? pack + name : std::string();
}

std::string read(const std::string& name) {
    std::string bytes;
    const std::string path = find(name);
    if (path.empty()) return bytes;
    std::FILE* file = std::fopen(path.c_str(), "rb");
    if (!file) return bytes;
    struct stat info{};
    if (fstat(fileno(file), &info) == 0) bytes.resize(static_cast<size_t>(info.st_size));
    // Shortens the result to what was really read, in case the file ended early.
    bytes.resize(std::fread(bytes.data(), 1, bytes.size(), file));
    std::fclose(file);
    return bytes;
}

bool write(const std::string& fullPath, const std::string& bytes) {
    const std::string part = fullPath + ".part";
    const int file = open(part.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (file < 0) return false;
    const bool isWritten = writeAll(file, bytes);
    // `close` comes first so that the file is closed even after a failed write. It can also report
    // a late write error, which must prevent the rename.
    if (close(file) == 0 && isWritten && rename(part, fullPath)) return true;
    unlink(part.c_str());
    return false;
}

bool remove(const std::string& fullPath) { return unlink(fullPath.c_str()) == 0 || errno == ENOENT; }

bool rename(const std::string& from, const std::string& to) {
    if (std::rename(from.c_str(), to.c_str()) != 0) return false;
    syncFolderOf(to);
    return true;
}

}  // namespace dov::files
