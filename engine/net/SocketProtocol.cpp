/*
 * Splits incoming text at its colons and checks the pieces before anything is built from them, so
 * a reader returns either a complete value or nothing. Both readers share one splitter, and the
 * event writer extends the plain frame writer. No state is kept between calls.
 */
#include "engine/net/SocketProtocol.h"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <vector>

#include "engine/io/Json.h"

namespace dov::socketProtocol {
namespace {

/// Handshakes and frames have up to four fields; the last one may contain colons.
std::vector<std::string> fieldsOf(const std::string& text) {
    // Begins with one empty field, so even empty text yields a valid `fields[0]`. "5:::a:b"
    // becomes "5", "", "" and "a:b".
    std::vector<std::string> fields(1);
    for (const char c : text) {
        if (c == ':' && fields.size() < 4) {
            fields.emplace_back();
        } else {
            fields.back() += c;
        }
    }
    return fields;
}

bool isSessionLetter(unsigned char c) { return std::isalnum(c) || c == '-' || c == '_'; }

}  // namespace

std::optional<Handshake> readHandshake(const std::string& text) {
    const std::vector<std::string> fields = fieldsOf(text);
    if (fields.size() < 4 || fields[0].empty() || !std::ranges::all_of(fields[0], isSessionLetter)) return {};
    // The added commas make only whole names match: "xhr-polling,websocket" passes, "websocket2"
    // doesn't.
    if (("," + fields[3] + ",").find(",websocket,") == std::string::npos) return {};
    Handshake handshake{fields[0]};
    // If the field is empty or not a number, `from_chars` leaves the default of 0, which means no
    // timeout.
    std::from_chars(fields[1].data(), fields[1].data() + fields[1].size(), handshake.silenceSeconds);
    return handshake;
}

std::optional<Frame> readFrame(const std::string& text) {
    std::vector<std::string> fields = fieldsOf(text);
    const std::string& type = fields[0];
    if (fields.size() < 3 || type.size() != 1 || type[0] < '0' || type[0] > '0' + Frame::noop) return {};
    if (!fields[2].empty()) return {};  // the message is for an endpoint that we never joined
    Frame frame{static_cast<Frame::Type>(type[0] - '0'), fields.size() == 4 ? std::move(fields[3]) : ""};
    if (frame.type != Frame::event) return frame;
    frame.eventName = json::parse(frame.data)["name"].text();
    if (frame.eventName.empty()) return {};
    return frame;
}

std::string writeFrame(Frame::Type type) { return std::to_string(type) + "::"; }

std::string writeEvent(const std::string& name, const std::string& argument) {
    // `writeFrame` gives "5::" here, and the colon that follows ends the empty endpoint field. The
    // argument is inserted as it is.
    return writeFrame(Frame::event) + R"(:{"name":)" + json::write({name}) + R"(,"args":[)" + argument + "]}";
}

}  // namespace dov::socketProtocol
