/*
 * Plays a script of one command per line against the game. Loading splits each line into words,
 * compares them with the forms of the known commands and keeps the matching command with its
 * arguments, so a misspelt line is found before anything runs. Playing runs the lines in order and
 * stops at the first one that returns a reason or leaves an error in the game's log. The order of
 * calls is `load`, `prepare`, the start of the game, then `play`, which skips what `prepare` has
 * run.
 */
#include "desktop/automation/ScriptPlayer.h"

#include <algorithm>
#include <cctype>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <functional>
#include <sstream>

#include "desktop/ReadNumber.h"
#include "desktop/automation/Lifecycle.h"
#include "desktop/automation/Robot.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Window.h"
#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "engine/scene/Director.h"

namespace dov {
namespace {

// The comparison includes `quoted`, so a quoted "now" in a script doesn't pass for the keyword
// now.
struct Word {
    std::string text;
    bool quoted = false;
    bool operator==(const Word&) const = default;
};

/// Returns false if a quotation mark is not closed.
bool split(const std::string& line, std::vector<Word>& words) {
    size_t at = 0;
    while (true) {
        while (at < line.size() && std::isspace(static_cast<unsigned char>(line[at]))) ++at;
        // A # starts a comment only where a word could begin: a#b stays one word, and quoted text
        // may contain it.
        if (at == line.size() || line[at] == '#') return true;
        Word word;
        if (line[at] == '"') {
            word.quoted = true;
            for (++at; at < line.size() && line[at] != '"'; ++at) {
                // A backslash makes the next character literal, which allows quotation marks and
                // backslashes inside a text. There are no other escapes: \n gives the letter n.
                if (line[at] == '\\' && at + 1 < line.size()) ++at;
                word.text += line[at];
            }
            // The comparison uses the old position: at the end of the line no closing mark was
            // found. Otherwise the increment steps over that mark.
            if (at++ == line.size()) return false;
        } else {
            while (at < line.size() && !std::isspace(static_cast<unsigned char>(line[at])))
                word.text += line[at++];
        }
        words.push_back(std::move(word));
    }
}

// Writes the escapes that `split` reads, so a text shown in a message or by `texts` can be pasted
// into a script.
std::string quote(const std::string& text) {
    std::string out = "\"";
    for (const char c : text) {
        if (c == '"' || c == '\\') out += '\\';
        out += c;
    }
    return out + '"';
}

using Values = ScriptCommand::Values;

// Commands report success as an empty string, so `reason` must not be empty.
std::string unless(bool good, const std::string& reason) { return good ? "" : reason; }

std::string unlessIn(const std::string& found, const std::string& wanted) {
    return unless(found.find(wanted) != found.npos, "it is " + quote(found) + ", not " + quote(wanted));
}

std::string notHere(const std::string& text) { return quote(text) + " is not on the screen"; }

// `robot::scene` is empty during a transition, hence "still changing".
std::string otherScene(const std::string& wanted) {
    const std::string now = robot::scene();
    return "the scene is " + (now.empty() ? "still changing" : now) + ", not " + wanted;
}

std::string save(const Pixels& pixels, const std::string& name) {
    std::error_code ignored;
    // Made absolute so that a bare file name also has a parent folder, and so that the message
    // shows where the picture was to go. Errors of the folder calls are dropped, as the result of
    // the write decides.
    const std::filesystem::path path = std::filesystem::absolute(name, ignored);
    std::filesystem::create_directories(path.parent_path(), ignored);
    return unless(files::write(path.string(), pixels.encodePng()),
                  "the picture can't be written to " + path.string());
}

/// Whether the words match the form; `values` receives the arguments.
bool matches(const char* form, const std::vector<Word>& words, std::vector<std::string>& values) {
    std::vector<Word> wanted;
    // The form goes through the same splitter as the script, so its "text" becomes a quoted word
    // and can be told from a keyword.
    split(form, wanted);
    if (wanted.size() != words.size()) return false;
    for (size_t i = 0; i < words.size(); ++i) {
        const std::string& mark = wanted[i].text;
        std::string value = words[i].text;
        // An unquoted lower-case word is a keyword: it has to be equal and adds no value. In "tap
        // X Y until scene NAME SECONDS" the values are therefore X 0, Y 1, NAME 2 and SECONDS 3.
        if (!wanted[i].quoted && std::islower(static_cast<unsigned char>(mark[0]))) {
            if (words[i] != wanted[i]) return false;
            continue;
        }
        const bool anyWord = mark == "NAME" || mark == "FILE";
        // NAME and FILE also accept quoted words, so a file name may contain spaces. Elsewhere a
        // quoted "5" is no number and a bare word is no text.
        if (wanted[i].quoted != words[i].quoted && !anyWord) return false;
        // The sign selects the form and is then removed: "clock -60" fails for +SECONDS, matches
        // -SECONDS and yields "60".
        if (mark[0] == '+' || mark[0] == '-') {
            if (value[0] != mark[0]) return false;
            value.erase(0, 1);
        }
        if (!wanted[i].quoted && !anyWord && !isNonNegativeNumber(value)) return false;
        values.push_back(std::move(value));
    }
    return true;
}

/// Taps a point repeatedly until the condition holds, for example to get through a conversation.
bool tapUntil(Vec2 point, const std::function<bool()>& condition, double seconds, double rhythm = 0.5) {
    // Only the pauses count towards `seconds`, not the taps or the transitions they wait for. With
    // 2 seconds and a rhythm of 0.5 there are at most four taps. The first comes before the
    // condition is ever tested.
    for (double time = 0; time < seconds; time += rhythm) {
        robot::tap(point);
        if (robot::until(condition, rhythm)) return true;
    }
    return false;
}

bool isSeen(const std::string& text) { return robot::find(text).has_value(); }

// `load` takes the first form that matches, so an entry here wins over an equal one handed to the
// constructor. The indices in the functions count placeholders, not words.
std::vector<ScriptCommand> ownCommands() {
    return {
        {"wait SECONDS",
         [](const Values& v, Window*) {
             robot::wait(v.number(0));
             return std::string();
         }},
        {"tap X Y",
         [](const Values& v, Window*) {
             robot::tap(v.point(0));
             return std::string();
         }},
        {"tap \"text\"",
         [](const Values& v, Window*) { return unless(robot::tap(v.text(0)), notHere(v.text(0))); }},
        {"tap X Y until scene NAME SECONDS",
         [](const Values& v, Window*) {
             // The scene for the message is read only after the tapping has failed, so it names
             // the scene reached by then.
             return tapUntil(
                        v.point(0), [&] { return robot::scene() == v.text(2); }, v.number(3))
                        ? ""
                        : otherScene(v.text(2));
         }},
        {"tap X Y until \"text\" SECONDS",
         [](const Values& v, Window*) {
             return unless(
                 tapUntil(v.point(0), [&] { return isSeen(v.text(2)); }, v.number(3)), notHere(v.text(2)));
         }},
        {"tap X Y fast until \"text\" SECONDS",
         [](const Values& v, Window*) {
             constexpr double rhythm = 1.0 / 6;
             return unless(tapUntil(
                               v.point(0), [&] { return isSeen(v.text(2)); }, v.number(3), rhythm),
                           notHere(v.text(2)));
         }},
        {"tap now X Y",
         [](const Values& v, Window*) {
             robot::tapNow(v.point(0));
             return std::string();
         }},
        {"tap twice \"text\"",
         [](const Values& v, Window*) { return unless(robot::tapTwice(v.text(0)), notHere(v.text(0))); }},
        {"back now",
         [](const Values&, Window*) {
             robot::backNow();
             return std::string();
         }},
        {"drag X1 Y1 X2 Y2 SECONDS",
         [](const Values& v, Window*) {
             robot::drag(v.point(0), v.point(2), v.number(4));
             return std::string();
         }},
        {"press N X Y",
         [](const Values& v, Window*) {
             // Taps and drags use finger 0, so a finger held down meanwhile needs another number.
             robot::press(static_cast<int>(v.number(0)), v.point(1));
             return std::string();
         }},
        {"lift N X Y",
         [](const Values& v, Window*) {
             robot::lift(static_cast<int>(v.number(0)), v.point(1));
             return std::string();
         }},
        {"back",
         [](const Values&, Window*) {
             robot::back();
             return std::string();
         }},
        {"type \"text\"",
         [](const Values& v, Window*) { return unless(robot::type(v.text(0)), "no field takes text"); }},
        {"until \"text\" SECONDS",
         [](const Values& v, Window*) {
             return unless(robot::until([&] { return isSeen(v.text(0)); }, v.number(1)), notHere(v.text(0)));
         }},
        {"until scene NAME SECONDS",
         [](const Values& v, Window*) {
             return unless(robot::until([&] { return robot::scene() == v.text(0); }, v.number(1)),
                           otherScene(v.text(0)));
         }},
        {"expect \"text\"",
         [](const Values& v, Window*) { return unless(isSeen(v.text(0)), notHere(v.text(0))); }},
        {"expect no \"text\"",
         [](const Values& v, Window*) {
             return unless(!isSeen(v.text(0)), quote(v.text(0)) + " is on the screen");
         }},
        {"expect message \"text\"",
         [](const Values& v, Window*) { return unlessIn(takeSystemMessage(), v.text(0)); }},
        {"expect opened \"text\"",
         [](const Values& v, Window*) { return unlessIn(lastOpenedUrl(), v.text(0)); }},
        {"expect scene NAME",
         [](const Values& v, Window*) { return unless(robot::scene() == v.text(0), otherScene(v.text(0))); }},
        {"texts",
         [](const Values&, Window*) {
             for (const robot::Sight& sight : robot::texts())
                 std::printf("%.0f %.0f %s\n", sight.at.x, sight.at.y, quote(sight.text).c_str());
             // Output to a pipe or file is buffered in blocks; without the flush it could appear
             // long after the command ran.
             std::fflush(stdout);
             return std::string();
         }},
        {"shot FILE",
         [](const Values& v, Window* window) {
             return window ? save(window->takeScreenshot(), v.text(0))
                           : "there is no window to take a picture of";
         }},
        {"clock +SECONDS",
         [](const Values& v, Window*) {
             deviceClock::adjust(v.number(0));
             return std::string();
         }},
        {"clock -SECONDS",
         [](const Values& v, Window*) {
             // `matches` has removed the sign from the value, so it is put back here.
             deviceClock::adjust(-v.number(0));
             return std::string();
         }},
        {"background SECONDS",
         [](const Values& v, Window*) {
             lifecycle::leaveAndReturn(v.number(0));
             return std::string();
         }},
    };
}

}  // namespace

double ScriptCommand::Values::number(size_t i) const {
    // `matches` lets only numbers through for number placeholders, so the index must belong to one
    // of those.
    double number = 0;
    readNumber(words[i], number);
    return number;
}

// Loaded lines keep pointers into `commands`, so the list must be complete before `load` and stay
// unchanged afterwards.
ScriptPlayer::ScriptPlayer(std::vector<ScriptCommand> more) : commands(ownCommands()) {
    commands.insert(commands.end(), more.begin(), more.end());
}

bool ScriptPlayer::fail(int line, const std::string& why) {
    reason = script + ":" + std::to_string(line) + ": " + why;
    return false;
}

bool ScriptPlayer::load(const std::string& file) {
    script = file;
    std::ifstream input(file);
    // On Linux a folder can be opened as a stream and then yields no lines, so it would pass for
    // an empty script.
    if (!input || std::filesystem::is_directory(file)) return fail(0, "the script can't be read");
    std::string text;
    for (int number = 1; std::getline(input, text); ++number) {
        std::vector<Word> words;
        if (!split(text, words)) return fail(number, "a quotation mark is missing");
        if (words.empty()) continue;
        Line line{number, nullptr, {}};
        std::string forms;
        for (const ScriptCommand& command : commands) {
            // A form that fails halfway leaves values behind, which would shift the indices of the
            // next one.
            line.values.clear();
            if (matches(command.form, words, line.values)) {
                line.command = &command;
                break;
            }
            // Collects the forms that share the first word, as a hint: a lone "wait" gives "write
            // wait SECONDS".
            const std::string form = command.form;
            if (form.substr(0, form.find(' ')) == words[0].text)
                forms += (forms.empty() ? "" : " or ") + form;
        }
        if (!line.command)
            return fail(number,
                        forms.empty() ? "there is no command " + quote(words[0].text) : "write " + forms);
        // `lines` holds commands only, so comments and blank lines may still come before this one.
        if (line.command->isBeforeStart && !lines.empty())
            return fail(number, quote(words[0].text) + " has to be the first command");
        lines.push_back(std::move(line));
    }
    return true;
}

// Can be asked after `load`, before a window exists, since "shot" fails without one.
bool ScriptPlayer::takesPictures() const {
    return std::any_of(lines.begin(), lines.end(),
                       [](const Line& line) { return std::string(line.command->form).starts_with("shot"); });
}

bool ScriptPlayer::run(const Line& line, Window* window) {
    if (director().hasEnded()) return fail(line.number, "the game has ended");
    const std::string why = line.command->run({line.values}, window);
    if (!why.empty()) return fail(line.number, why);
    // Checked after each command, so the error is blamed on the line that was running. The first
    // error is kept, so later lines would fail too.
    return checkLog(line.number);
}

bool ScriptPlayer::checkLog(int line) {
    const std::string error = errors.first();
    return error.empty() || fail(line, "the game has logged an error: " + error);
}

bool ScriptPlayer::prepare() {
    // True if there is nothing to run early. The command gets no window, as it runs before the
    // game starts.
    return lines.empty() || !lines.front().command->isBeforeStart || run(lines.front(), nullptr);
}

bool ScriptPlayer::play(Window* window) {
    // Stops at the first failing line, whose message `fail` has stored; an empty script succeeds.
    return std::ranges::all_of(
        lines, [&](const Line& line) { return line.command->isBeforeStart || run(line, window); });
}

}  // namespace dov
