#pragma once

#include <string>
#include <vector>

namespace dov::files {

// All functions here are thread-safe.

/// The folder the game writes to; ends in "/". Until it is set, nothing can be written.
std::string writableFolder();
void setWritableFolder(const std::string& folder);
/// The folder of the packaged assets. `find` looks in the search paths first, then here.
void setPack(const std::string& folder);

/// Replaces the search paths. Relative ones are folders of the pack.
void setSearchPaths(std::vector<std::string> paths);
void addSearchPath(const std::string& path);

/// Returns the full path of a file, empty if there is none. A full path is returned unchanged if the file
/// exists.
std::string find(const std::string& name);
inline bool exists(const std::string& name) { return !find(name).empty(); }
/// Reads a whole file; empty if it is missing, which is not an error.
std::string read(const std::string& name);

/// Writes atomically: a full disk or a crash never leaves the file half-written.
bool write(const std::string& fullPath, const std::string& bytes);
/// Returns true if the file does not exist afterwards, even if there was none before.
bool remove(const std::string& fullPath);
/// Replaces the file `to` if it exists.
bool rename(const std::string& from, const std::string& to);

}  // namespace dov::files
