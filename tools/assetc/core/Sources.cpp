/*
 * Reads source files on first demand and keeps their content and digest in memory. `find` and
 * `digest` both go through `entry`, so they agree on the same bytes even if the file changes
 * meanwhile. A Reader passes requests on to the shared Sources and notes the paths for its task.
 */
#include "tools/assetc/core/Sources.h"

#include <glib.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>

#include "tools/assetc/core/Report.h"

namespace dov {

namespace fs = std::filesystem;

const Sources::Entry& Sources::entry(const std::string& path) {
    {
        std::lock_guard lock(mutex);
        if (auto found = entries.find(path); found != entries.end()) return found->second;
    }
    // The file is read outside the lock, so that threads don't wait for each other's files. Two
    // may read the same one at once; try_emplace then keeps the first entry and drops the other.
    Entry made{std::nullopt, "-"};
    if (fs::is_regular_file(root / path)) {
        std::ifstream file(root / path, std::ios::binary);
        made.content.emplace(fs::file_size(root / path), '\0');
        file.read(made.content->data(), static_cast<std::streamsize>(made.content->size()));
        made.digest = md5(*made.content);
    }
    std::lock_guard lock(mutex);
    // The reference stays valid without the lock, since map nodes don't move and entries are never
    // removed or changed.
    return entries.try_emplace(path, std::move(made)).first->second;
}

const std::optional<std::string>& Sources::find(const std::string& path) { return entry(path).content; }

const std::string& Sources::digest(const std::string& path) { return entry(path).digest; }

std::vector<std::string> Sources::list(const std::string& folder, const std::string& ending) const {
    std::vector<std::string> found;
    if (!fs::is_directory(root / folder)) return found;
    for (const auto& file : fs::recursive_directory_iterator(root / folder)) {
        if (!file.is_regular_file()) continue;
        const std::string path = file.path().lexically_relative(root).generic_string();
        if (path.ends_with(ending)) found.push_back(path);
    }
    std::sort(found.begin(), found.end());
    return found;
}

std::string Sources::part(const std::string& name) {
    std::lock_guard lock(mutex);
    // Built by the first call that finds drawings. Only that call throws for twins; later ones get
    // the first path in sorted order.
    if (parts.empty()) {
        std::optional<Fault> twins;
        for (const std::string& path : list("parts", ".svg")) {
            const auto [known, isNew] = parts.try_emplace(fs::path(path).stem().string(), path);
            if (!isNew) twins.emplace(Place{shown(path)}, "shares its name with " + shown(known->second));
        }
        if (twins) throw *twins;
    }
    const auto found = parts.find(name);
    return found == parts.end() ? "" : found->second;
}

const std::optional<std::string>& Reader::find(const std::string& path) {
    // Recorded before the lookup, so that a task also depends on files that don't exist yet.
    paths.insert(path);
    return sources.find(path);
}

const std::string& Reader::read(const std::string& path) {
    const auto& content = find(path);
    if (!content) throw Fault({shown(path)}, "there is no such file");
    return *content;
}

std::string md5(const std::string& bytes) {
    gchar* digest = g_compute_checksum_for_data(G_CHECKSUM_MD5, reinterpret_cast<const guchar*>(bytes.data()),
                                                bytes.size());
    std::string text = digest;
    g_free(digest);
    return text;
}

void writeFile(const fs::path& path, const std::string& content) {
    fs::create_directories(path.parent_path());
    // The process number keeps two processes that write the same file from sharing a partial one.
    const fs::path part = path.string() + "." + std::to_string(getpid()) + ".part";
    std::ofstream file(part, std::ios::binary);
    file.write(content.data(), static_cast<std::streamsize>(content.size()));
    // Closing flushes the rest, so the check below also sees errors from that.
    file.close();
    if (!file) throw Fault({path.string()}, "can't be written");
    fs::rename(part, path);
}

}  // namespace dov
