/*
 * Turns the lines of a script into calls to the robot, the device clock and the frame loop. `load`
 * splits each line into words, finds the command whose form they fit and stores it with its
 * values, so a mistake in the last line is reported before the first tap. `play` then runs the
 * stored lines in order and stops at the first one that gives a reason. From the commands up to
 * `play`, an empty string means success. The stored lines point into the static list of
 * `allCommands`, which doesn't change once it is built.
 */
#include "engine/app/ScriptPlayer.h"

#include <cctype>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <functional>
#include <sstream>

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/app/Robot.h"
#include "engine/app/Window.h"
#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"

namespace dov {
namespace {

// The quotation marks count in a comparison: `"back"` in marks is a text and doesn't match the
// command word back.
struct Word {
    std::string text;
    bool quoted = false;
    bool operator==(const Word&) const = default;
};

/// False when a quotation mark has no partner.
bool split(const std::string& line, std::vector<Word>& words) {
    size_t at = 0;
    while (true) {
        while (at < line.size() && std::isspace(static_cast<unsigned char>(line[at]))) ++at;
        // A `#` starts a comment only where a word could start: `tap 5 5 # menu` has three words,
        // while `a#b` is one.
        if (at == line.size() || line[at] == '#') return true;
        Word word;
        if (line[at] == '"') {
            word.quoted = true;
            for (++at; at < line.size() && line[at] != '"'; ++at) {
                // A backslash takes the next character as it is, so a text can contain a quotation
                // mark or a backslash. There are no other escapes: `\n` gives the letter n.
                if (line[at] == '\\' && at + 1 < line.size()) ++at;
                word.text += line[at];
            }
            // The loop ends at the closing mark or at the end of the line. The increment steps
            // over the closing mark, which would otherwise open another text. No space has to
            // follow it: `"a"b` is two words.
            if (at++ == line.size()) return false;
        } else {
            while (at < line.size() && !std::isspace(static_cast<unsigned char>(line[at])))
                word.text += line[at++];
        }
        words.push_back(std::move(word));
    }
}

// The counterpart of `split`: a text without line breaks that is written this way is read back
// unchanged, so the output of `texts` can be copied into a script.
std::string quote(const std::string& text) {
    std::string out = "\"";
    for (const char c : text) {
        if (c == '"' || c == '\\') out += '\\';
        out += c;
    }
    return out + '"';
}

// The whole word must be a number, so `5s` fails. `from_chars` also accepts `inf` and `nan`, which
// the check for a finite value refuses. It takes no leading plus, so `read` removes that first.
bool isNumber(const std::string& text) {
    double number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() && std::isfinite(number) && number >= 0;
}

/// What a command was given, in its order.
class Values {
  public:
    explicit Values(const std::vector<std::string>& words) : all(words) {}
    const std::string& text(size_t i) const { return all[i]; }
    // The index counts the values only, not the fixed words of the form. `read` has already
    // checked with `isNumber` what stands in a number's place, so the conversion needs no error
    // handling here.
    double number(size_t i) const { return std::strtod(all[i].c_str(), nullptr); }
    Vec2 point(size_t i) const { return {static_cast<float>(number(i)), static_cast<float>(number(i + 1))}; }

  private:
    // Only a reference, so the words must outlive this object. `play` passes the values of a
    // stored line.
    const std::vector<std::string>& all;
};

// The reason is put together even when all went well, so building it must have no side effects.
std::string unless(bool good, const std::string& reason) { return good ? "" : reason; }

std::string notHere(const std::string& text) { return quote(text) + " is not on the screen"; }

std::string otherScene(const std::string& wanted) {
    const std::string now = robot::scene();
    return "the scene is " + (now.empty() ? "still changing" : now) + ", not " + wanted;
}

// A relative name starts at the working directory, and missing folders are created. Their errors
// can be dropped, because a folder that couldn't be made shows up as a failed write.
std::string save(const Pixels& pixels, const std::string& name) {
    std::error_code ignored;
    const std::filesystem::path path = std::filesystem::absolute(name, ignored);
    std::filesystem::create_directories(path.parent_path(), ignored);
    return unless(files::write(path.string(), pixels.encodePng()),
                  "the picture can't be written to " + path.string());
}

// The clock jumps between two single steps, so the game runs one step after it was sent away and
// one after its return, but none for the time in between. With `background 60`, the held clock
// moves by 60 s plus those two steps.
void leaveAndReturn(double seconds) {
    Application* const app = Application::current();
    if (app) app->applicationDidEnterBackground();
    frameLoop::step();
    deviceClock::advance(seconds);
    if (app) app->applicationWillEnterForeground();
    frameLoop::step();
}

// The app is told that it goes to the background while its scenes still exist, as it can't save
// anything from them after `clear`. The settings are loaded before the launch, so that the new
// start doesn't see values that existed only in memory.
void startAgain() {
    Application* const app = Application::current();
    if (!app) return;
    app->applicationDidEnterBackground();
    frameLoop::clear();
    settings().load();  // only what was written is left
    app->applicationDidFinishLaunching();
}

}  // namespace

/// A command as a person writes it: capitals stand for a number, except that NAME and FILE are any word;
/// "text" is a text in quotation marks. It answers why it failed, and nothing when it didn't.
struct ScriptCommand {
    const char* form;
    std::function<std::string(const Values&, Window*)> run;

    // Compares word by word and collects what stands in the places of the marks: `tap 10 20 until
    // scene Map 5` gives 10, 20, Map and 5. When it returns false, `values` may already hold the
    // first few of them.
    bool read(const std::vector<Word>& words, std::vector<std::string>& values) const {
        std::vector<Word> wanted;
        // The form is split like a script line, so `"text"` in it becomes a quoted word, which is
        // how a text is told from a fixed word in small letters.
        split(form, wanted);
        if (wanted.size() != words.size()) return false;
        for (size_t i = 0; i < words.size(); ++i) {
            const std::string& mark = wanted[i].text;
            std::string value = words[i].text;
            if (!wanted[i].quoted && std::islower(static_cast<unsigned char>(mark[0]))) {
                if (words[i] != wanted[i]) return false;
                continue;
            }
            // A name or file may be quoted or not, so that it can contain spaces: `shot "main
            // menu.png"`. Elsewhere the marks must agree: `tap "5" 5` is refused.
            const bool anyWord = mark == "NAME" || mark == "FILE";
            if (wanted[i].quoted != words[i].quoted && !anyWord) return false;
            // The plus is required but not passed on: `clock +60` gives 60, and `clock 60` doesn't
            // match.
            if (mark[0] == '+' && value[0] == '+')
                value.erase(0, 1);
            else if (mark[0] == '+')
                return false;
            if (!wanted[i].quoted && !anyWord && !isNumber(value)) return false;
            values.push_back(std::move(value));
        }
        return true;
    }
};

namespace {

const std::vector<ScriptCommand>& allCommands() {
    // Built at the first call and kept until the program ends, so pointers to its elements stay
    // valid. When forms share their first word, they differ in length, so at most one of them fits
    // a line.
    static const std::vector<ScriptCommand> list{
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
             // Taps first, then watches for half a second. With 1.2 SECONDS it taps at 0, 0.5 and
             // 1.0, so the last wait may run past the limit. With 0 it fails without a tap.
             constexpr double rhythm = 0.5;
             for (double time = 0; time < v.number(3); time += rhythm) {
                 robot::tap(v.point(0));
                 if (robot::until([&] { return robot::scene() == v.text(2); }, rhythm)) return std::string();
             }
             return otherScene(v.text(2));
         }},
        {"drag X1 Y1 X2 Y2 SECONDS",
         [](const Values& v, Window*) {
             robot::drag(v.point(0), v.point(2), v.number(4));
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
             return unless(robot::until([&] { return robot::find(v.text(0)).has_value(); }, v.number(1)),
                           notHere(v.text(0)));
         }},
        {"until scene NAME SECONDS",
         [](const Values& v, Window*) {
             return unless(robot::until([&] { return robot::scene() == v.text(0); }, v.number(1)),
                           otherScene(v.text(0)));
         }},
        {"expect \"text\"",
         [](const Values& v, Window*) {
             return unless(robot::find(v.text(0)).has_value(), notHere(v.text(0)));
         }},
        {"expect scene NAME",
         [](const Values& v, Window*) { return unless(robot::scene() == v.text(0), otherScene(v.text(0))); }},
        {"texts",
         [](const Values&, Window*) {
             for (const robot::Sight& sight : robot::texts())
                 std::printf("%.0f %.0f %s\n", sight.at.x, sight.at.y, quote(sight.text).c_str());
             // Output to a pipe or file is buffered, so a program that reads along would otherwise
             // get the texts late.
             std::fflush(stdout);
             return std::string();
         }},
        {"shot FILE",
         [](const Values& v, Window* window) {
             return window ? save(window->photograph(), v.text(0))
                           : "there is no window to take a picture of";
         }},
        {"clock +SECONDS",
         [](const Values& v, Window*) {
             // Moves the time without running steps, and has no effect on a clock that isn't held.
             deviceClock::advance(v.number(0));
             return std::string();
         }},
        {"background SECONDS",
         [](const Values& v, Window*) {
             leaveAndReturn(v.number(0));
             return std::string();
         }},
        {"restart",
         [](const Values&, Window*) {
             startAgain();
             return std::string();
         }},
    };
    return list;
}

}  // namespace

// Returns false, so that a caller can record the reason and give up in one statement.
bool ScriptPlayer::fail(int line, const std::string& why) {
    reason = script + ":" + std::to_string(line) + ": " + why;
    return false;
}

bool ScriptPlayer::load(const std::string& file) {
    script = file;
    std::ifstream input(file);
    if (!input) return fail(0, "the script can't be read");
    std::string text;
    // Empty lines and comments are skipped but counted, so the numbers match those in an editor.
    for (int number = 1; std::getline(input, text); ++number) {
        std::vector<Word> words;
        if (!split(text, words)) return fail(number, "a quotation mark is missing");
        if (words.empty()) continue;
        Line line{number, nullptr, {}};
        std::string forms;
        for (const ScriptCommand& command : allCommands()) {
            // A form that fails halfway leaves values behind: `tap 10 abc` has stored 10 before
            // `abc` is refused.
            line.values.clear();
            if (command.read(words, line.values)) {
                line.command = &command;
                break;
            }
            const std::string form = command.form;
            // Collects the forms that share the first word, as a hint. `drag 5` is answered with
            // the full form of `drag`, an unknown word with "there is no command".
            if (form.substr(0, form.find(' ')) == words[0].text)
                forms += (forms.empty() ? "" : " or ") + form;
        }
        if (!line.command)
            return fail(number,
                        forms.empty() ? "there is no command " + quote(words[0].text) : "write " + forms);
        lines.push_back(std::move(line));
    }
    return true;
}

bool ScriptPlayer::takesPictures() const {
    return std::any_of(lines.begin(), lines.end(),
                       [](const Line& line) { return std::string(line.command->form).starts_with("shot"); });
}

bool ScriptPlayer::play(Window* window) {
    for (const Line& line : lines) {
        // Checked before each line, so a script whose last command ends the game still succeeds.
        if (director().hasEnded()) return fail(line.number, "the game has ended");
        const std::string why = line.command->run(Values(line.values), window);
        if (!why.empty()) return fail(line.number, why);
    }
    return true;
}

}  // namespace dov
