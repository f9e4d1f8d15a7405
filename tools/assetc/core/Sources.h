#pragma once

#include <filesystem>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <vector>

namespace dov {

/// The files that the pack is made from. Each is read once in a run; paths count from the assets folder.
class Sources {
  public:
    explicit Sources(std::filesystem::path root) : root(std::move(root)) {}

    /// The file's content, or nothing when there is no such file.
    const std::optional<std::string>& find(const std::string& path);
    /// A digest of the file's content, "-" when there is no such file.
    const std::string& digest(const std::string& path);
    /// All files with this ending in the folder and below, sorted.
    std::vector<std::string> list(const std::string& folder, const std::string& ending) const;
    /// The file of a part, wherever it lies below "parts"; the empty text when there is none. No two parts
    /// share a name.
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

/// What the making of one file reads through. It remembers what was read, so that the file is made anew when
/// any of that changes, and only then.
class Reader {
  public:
    explicit Reader(Sources& sources) : sources(sources) {}

    const std::optional<std::string>& find(const std::string& path);
    /// As `find`, but a missing file is a fault.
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

/// Writes a file whole or not at all, making its folder when there is none.
void writeFile(const std::filesystem::path& path, const std::string& content);

}  // namespace dov
