#pragma once

#include <filesystem>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <vector>

namespace dov {

/// The source files of the pack, which stay in memory once they are read. Paths are relative to the assets
/// folder, or absolute for files of system packages.
class Sources {
  public:
    explicit Sources(std::filesystem::path root) : root(std::move(root)) {}

    /// The file's content, or nothing when there is no such file.
    const std::optional<std::string>& find(const std::string& path);
    /// A digest of the file's content, "-" when there is no such file.
    const std::string& digest(const std::string& path);
    /// All files with this ending in the folder and below, sorted.
    std::vector<std::string> list(const std::string& folder, const std::string& ending) const;
    /// The path of a part (a drawing for use in others), which may be anywhere below "parts". Empty if there
    /// is none.
    std::string part(const std::string& name);
    /// The file's name as a message should show it.
    std::string shown(const std::string& path) const { return (root / path).lexically_normal().string(); }

  private:
    struct Entry {
        std::optional<std::string> content;
        std::string digest;
    };
    const Entry& entry(const std::string& path);

    const std::filesystem::path root;
    std::map<std::string, Entry> entries;
    std::map<std::string, std::string> parts;
    std::mutex mutex;
};

/// Reads the sources for one task and records them, so that the task runs again when one of them has
/// changed.
class Reader {
  public:
    explicit Reader(Sources& sources) : sources(sources) {}

    const std::optional<std::string>& find(const std::string& path);
    /// Like `find`, but throws a fault if the file is missing.
    const std::string& read(const std::string& path);
    std::string part(const std::string& name) { return sources.part(name); }
    std::string shown(const std::string& path) const { return sources.shown(path); }
    const std::set<std::string>& used() const { return paths; }

  private:
    Sources& sources;
    std::set<std::string> paths;
};

/// The lower-case hexadecimal MD5 digest, which also names the scrambled files.
std::string md5(const std::string& bytes);

/// Writes a file atomically, creating its folder if necessary.
void writeFile(const std::filesystem::path& path, const std::string& content);

}  // namespace dov
