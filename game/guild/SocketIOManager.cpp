/*
 * Runs the connection to the room server for a hunt of two players and turns its messages into
 * events. `connect` installs the handlers. A host receives a room id, joins that room and answers
 * arriving guests; a guest learns from the answer whether it got in. Both sides use the same
 * `roomId`, which addresses later messages, and `reset` clears the whole state when a connection
 * starts, closes or fails.
 */
#include "game/guild/SocketIOManager.h"

#include <algorithm>
#include <climits>
#include <optional>

#include "engine/io/Json.h"
#include "game/core/Hosts.h"
#include "game/guild/PairHuntEvents.h"

namespace dov {
namespace {

// Under this key the host sends either its room id, which accepts the guest, or `refusal`.
constexpr const char* answerKey = "answer_pairing";
constexpr const char* refusal = "no";

/// A member of the event's first argument; `nullopt` if it is missing or has another type.
template <class Type>
std::optional<Type> field(const std::string& text, const char* name) {
    // For {"args":[{"room":"a1"}]} and the name "room", this gives "a1". `arguments` and `value`
    // point into `event`, so the result is copied out before the function ends.
    const Property event = json::parse(text);
    const Property::List& arguments = event["args"].list();
    const Type* const value = arguments.empty() ? nullptr : std::get_if<Type>(&arguments[0][name].value);
    return value ? std::optional(*value) : std::nullopt;
}

void reportError(const std::string& json) {
    const auto number = field<double>(json, "error_no");
    const auto message = field<std::string>(json, "message");
    // An error that lacks either member is dropped. The clamp is needed because converting a
    // double beyond the range of int is undefined.
    if (number && message)
        events::pairHuntError.send(
            {static_cast<int>(std::clamp<double>(*number, INT_MIN, INT_MAX)), *message});
}

}  // namespace

void SocketIOManager::connect() {
    // Clears the old room and `didMatch`; otherwise the first guest of the new room would be
    // refused.
    reset();
    Delegate& delegate = *this;
    client = SocketClient::create(hosts::pairHunt, delegate);
    if (!client) return;
    client->on("room", [this](const std::string& json) { onRoom(json); });
    client->on("guest_joined", [this](const std::string&) { onGuestJoined(); });
    client->on("msg", [this](const std::string& json) { onRoomMessage(json); });
    client->on("disconnect", [](const std::string&) { events::pariHuntDidMemberDisconnected.send(); });
    client->on("error", reportError);
}

// Without a client, `sendMessage` and `emitMessage` do nothing, so they can be called after the
// connection has ended.
void SocketIOManager::reset() {
    client = nullptr;
    roomId.clear();
    isConnected = false;
    didMatch = false;
}

void SocketIOManager::sendMessage(const std::string& key, const std::string& value) {
    if (client)
        client->emit("send_msg_to_room",
                     json::writeTexts({{"room_id", roomId}, {"key", key}, {"value", value}}));
}

void SocketIOManager::emitMessage(const std::string& event, const std::string& text) {
    if (client) client->emit(event, json::writeTexts({{"message", text}}));
}

void SocketIOManager::onConnect() {
    isConnected = true;
    events::pairHuntDidConnected.send();
}

void SocketIOManager::onClose() {
    // The state is cleared before the event, so a listener that connects again doesn't lose its
    // new client.
    reset();
    events::pairHuntDidClosed.send();
}

void SocketIOManager::onError(const std::string&) { reset(); }

void SocketIOManager::onRoom(const std::string& json) {
    const auto room = field<std::string>(json, "room");
    if (!room) return;
    // Stored before the event, so that listeners can already send messages to the room.
    roomId = *room;
    emitMessage("join_host", roomId);
    events::pairHuntDidReceieveRoomId.send();
}

void SocketIOManager::onGuestJoined() {
    // `exchange` returns the old value: false for the first guest, who gets the room id, and true
    // for later ones, who get "no". The flag stays set until `reset`, so the place isn't offered
    // again if the first guest leaves.
    if (std::exchange(didMatch, true)) return sendMessage(answerKey, refusal);
    sendMessage(answerKey, roomId);
    events::pairHuntMatchingSucceed.send();
}

void SocketIOManager::onRoomMessage(const std::string& json) {
    const auto key = field<std::string>(json, "key");
    const auto value = field<std::string>(json, "value");
    if (!key || !value) return;
    if (*key == answerKey && *value == refusal) {
        events::pairHuntFailedPairing.send();
    } else if (*key == answerKey) {
        // From here on, the guest's own messages go to the host's room.
        roomId = *value;
    }
    // Answers to the pairing are passed on as well, after `roomId` is up to date.
    events::pairHuntDidReceieveMessage.send({*key, *value});
}

}  // namespace dov
