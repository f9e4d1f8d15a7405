/*
 * Plans the particle effects, licences, JSON files, stages, strings and scrambled data of the
 * pack. Licences are copied when the plan runs; the other contents are converted here and added as
 * finished text, so their faults are reported during planning. Each list line or file is guarded
 * on its own, so that a fault in one doesn't stop the rest. Families of particle effects take
 * their ids from `project.tables`, which has to be filled before.
 */
#include "tools/assetc/data/Documents.h"

#include "tools/assetc/core/PropertyList.h"
#include "tools/assetc/core/Text.h"
#include "tools/assetc/data/ChaseField.h"
#include "tools/assetc/data/Scramble.h"

namespace dov {

namespace {

/// Converts "key = text" lines to the game's format. Throws a fault for texts that don't fit into it.
std::string stringsFile(const std::string& text, const std::string& shownPath) {
    std::string written;
    std::set<std::string> keys;
    int number = 0;
    for (const std::string& line : split(text, '\n')) {
        const Place place{shownPath, ++number};
        if (trimmed(line).empty() || line.starts_with("#")) continue;
        // Only the first = separates, so the text may contain more: "a = b = c" has the key "a"
        // and the text "b = c".
        const size_t equals = line.find('=');
        if (equals == std::string::npos) throw Fault(place, "a line looks like: key = text");
        const std::string key = trimmed(line.substr(0, equals)), value = trimmed(line.substr(equals + 1));
        if (!keys.insert(key).second) throw Fault(place, key + " is defined twice");
        if (value.find("//") != std::string::npos || value.find("/*") != std::string::npos)
            throw Fault(place, "the game can't read a text with // or /* in it");
        if (value.empty() || value.front() == '"' || value.back() == '"' || value.back() == ';')
            throw Fault(place, "a text can't be empty, begin or end with a quote, or end with a semicolon");
        written.append("\"").append(key).append("\" = \"").append(value).append("\";\n");
    }
    return written;
}

/// Converts "NAME key=value …" to the property list of a particle effect. A value is a number, yes or no, or
/// a text.
std::string particleEffect(const ListLine& line, size_t firstWord) {
    PropertyList list;
    for (size_t i = firstWord; i < line.words.size(); i++) {
        const size_t equals = line.words[i].find('=');
        if (equals == std::string::npos) throw Fault(line.place, "\"" + line.words[i] + "\" has no value");
        const std::string key = line.words[i].substr(0, equals), value = line.words[i].substr(equals + 1);
        // The characters of a value decide its type. An empty value passes the test for numbers
        // below and then fails in `readNumber`, as "1-2" does.
        if (value == "yes" || value == "no")
            list.flag(key, value == "yes");
        else if (value.find_first_not_of("-.0123456789") == std::string::npos)
            list.number(key, readNumber(value, line.place));
        else
            list.text(key, value);
    }
    return list.written();
}

void planParticles(Project& project) {
    project.eachLine("particles/list.txt", [&](const ListLine& line) {
        // A second word with "each=" is no property but tells which ids to use. For the id 3, the
        // name "star_%d" becomes "particles/star_3.plist"; the properties then begin at the third
        // word.
        const bool isFamily = line.words.size() > 1 && line.words[1].starts_with("each=");
        const std::string path = "particles/" + line.words[0] + ".plist";
        if (!isFamily) return project.plan.add(path, particleEffect(line, 1));
        for (const int id : project.tables.ids(line.words[1].substr(5), line.place))
            project.plan.add(replaced(path, "%d", std::to_string(id)), particleEffect(line, 2));
    });
}

void planLicenses(Project& project) {
    project.eachLine("licenses/list.txt", [&](const ListLine& line) {
        if (line.words.size() != 2) throw Fault(line.place, "a licence has a name and a file");
        project.addCopy("licenses/" + line.words[0], line.words[1], line.place);
    });
}

}  // namespace

void planDocuments(Project& project) {
    planParticles(project);
    planLicenses(project);
    Sources& sources = project.sources;
    const auto each = [&](const std::string& folder, const std::string& ending, const auto& add) {
        // Files from `list` exist, so `find` has content to return for them.
        for (const std::string& file : sources.list(folder, ending))
            project.guarded([&] { add(file, *sources.find(file)); });
    };
    const auto copyJson = [&](const std::string& file, const std::string& text) {
        // Parsed only to find faults; the text goes into the pack as it stands.
        parseJson(text, sources.shown(file));
        project.plan.add(file, text);
    };
    each("json", ".json", copyJson);
    each("assets_manifest", ".manifest", copyJson);
    // Cuts 7 characters for "stages/" and 5 for ".json", together 12, so "stages/forest.json"
    // gives the name "forest".
    each("stages", ".json", [&](const std::string& file, const std::string& text) {
        project.plan.add(stagePath(file.substr(7, file.size() - 12)),
                         scrambled(chaseField(text, sources.shown(file))));
    });
    // Here the cut is 8 and 4 characters: "strings/en/main.txt" becomes
    // "localized_strings/en/main", without an ending.
    each("strings", ".txt", [&](const std::string& file, const std::string& text) {
        project.plan.add("localized_strings/" + file.substr(8, file.size() - 12),
                         stringsFile(text, sources.shown(file)));
    });
    // If no such file exists, nothing is planned and no fault arises. The same holds for data.sql
    // below, whose content isn't parsed here.
    each("data", "sns_text.json", [&](const std::string& file, const std::string& text) {
        parseJson(text, sources.shown(file));
        project.plan.add(shareTextPath(), scrambled(text));
    });
    each("data", "data.sql",
         [&](const std::string&, const std::string& text) { project.plan.add(seedPath(), scrambled(text)); });
}

}  // namespace dov
