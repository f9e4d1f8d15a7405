/*
 * Reads the font list and adds to the plan what each line asks for. A "file" line copies a font
 * and records under which name it is asked for; a "bitmap" line becomes a task that draws the font
 * when the plan runs. The recorded names are written to one text file at the end. The tables have
 * to be read before, because a bitmap font can take its characters from a column.
 */
#include "tools/assetc/fonts/Fonts.h"

#include "assetc_versions.h"
#include "tools/assetc/fonts/BitmapFont.h"

namespace dov {

namespace {

/// Reads "bitmap NAME FONT size=34 chars=0123 top=#ffffff bottom=#ffe9b0 outline=#734014 width=4".
BitmapFont readBitmapFont(const Project& project, const ListLine& line) {
    BitmapFont font;
    font.name = line.words[1];
    font.file = line.words[2];
    std::string characters;
    for (size_t i = 3; i < line.words.size(); i++) {
        const std::string& word = line.words[i];
        // Without a "=", `npos + 1` wraps around to 0 and both parts are the whole word, so an
        // unknown word still reaches the fault below.
        const std::string option = word.substr(0, word.find('=')), value = word.substr(word.find('=') + 1);
        if (option == "size") {
            font.size = readNumber(value, line.place);
        } else if (option == "chars") {
            // Adds to the characters instead of replacing them, so "chars" and "from" can be
            // combined and repeated.
            characters += value;
        } else if (option == "from") {
            const std::vector<std::string> column = split(value, '.');
            const auto table = project.tables.all().find(column.front());
            if (table == project.tables.all().end())
                throw Fault(line.place, "there is no table " + column.front());
            for (const std::string& text : table->second.texts(column.back())) characters += text;
        } else if (option == "top") {
            font.top = value;
        } else if (option == "bottom") {
            font.bottom = value;
        } else if (option == "outline") {
            font.outline = value;
        } else if (option == "width") {
            font.outlineWidth = readNumber(value, line.place);
        } else if (option == "room") {
            font.room = readInt(value, line.place);
        } else {
            throw Fault(line.place, "a bitmap font has no \"" + option + "\"");
        }
    }
    for (const char32_t code : codePoints(characters))
        if (code > ' ') font.characters.insert(code);
    return font;
}

}  // namespace

void planFonts(Project& project) {
    project.eachLine("fonts/list.txt", [&](const ListLine& line) {
        // Both kinds of line use the second and third word, so this check comes first.
        if (line.words.size() < 3) throw Fault(line.place, "a font has a name and a file");
        const std::string path = "fonts/" + line.words[1];
        if (line.words[0] == "file") {
            const std::string file = line.words[2];
            const std::string own = "fonts/" + std::filesystem::path(file).filename().string();
            // Several names can share a file: only the first line plans the copy, and each name is
            // mapped to it. "a/b/Sans.ttf" becomes "fonts/Sans.ttf".
            if (!project.plan.has(own)) project.addCopy(own, file, line.place);
            project.fontFiles[path] = own;
        } else if (line.words[0] == "bitmap") {
            const BitmapFont font = readBitmapFont(project, line);
            std::string recipe = fontsVersion + join(line.words, " ");
            // With "from", the characters can change while the line stays the same, so the recipe
            // lists them, too.
            for (const char32_t code : font.characters) recipe += " " + std::to_string(code);
            // The task runs after this function has returned, so it captures its own copy of the
            // font.
            project.plan.add({{path + ".fnt", path + ".png"},
                              recipe,
                              [=](Reader& reader) { return font.files(reader); },
                              line.place});
        } else {
            throw Fault(line.place, "a font is a \"file\" or \"bitmap\"");
        }
    });
    std::string names;
    for (const auto& [asked, own] : project.fontFiles)
        names.append(asked).append(" ").append(own).append("\n");
    if (!names.empty()) project.plan.add("fonts/names.txt", names);
}

}  // namespace dov
