#pragma once

#include <string>
#include <vector>

namespace dov::files {

// All of these may be called on any thread.

/// Where the game may write; ends in "/". Until a folder is set nothing can be written.
std::string writableFolder();
void setWritableFolder(const std::string& folder);
/// Where the packaged assets lie. Names are looked for along the search paths, then here.
void setPack(const std::string& folder);

/// Replaces the search paths. Relative ones are folders of the pack.
void setSearchPaths(std::vector<std::string> paths);
void addSearchPath(const std::string& path);

/// The full path of a file, empty when it is nowhere. A full path is returned unchanged if the file exists.
std::string find(const std::string& name);
inline bool exists(const std::string& name) { return !find(name).empty(); }
/// The whole file, empty when it is missing: that is no error here.
std::string read(const std::string& name);

/// Writing is all or nothing: a full disk or a sudden end leaves the old file.
bool write(const std::string& fullPath, const std::string& bytes);
/// True when the file is gone afterwards, also when there was none.
bool remove(const std::string& fullPath);
/// Replaces a file that has the new name already.
bool rename(const std::string& from, const std::string& to);

}  // namespace dov::files
