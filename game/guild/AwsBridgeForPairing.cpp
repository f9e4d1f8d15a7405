/*
 * Connects the guild to a Java service for pairing and friends. Requests go out as Java method
 * calls, and results come in through the did... and parse...Error functions, which turn them into
 * events. Events are handed to director().post and not sent on the spot, so listeners don't run
 * inside the call that caused them.
 */
#include "game/guild/AwsBridgeForPairing.h"

#include "engine/java/Java.h"
#include "engine/scene/Director.h"
#include "game/backup/AwsBridge.h"
#include "game/core/UserTokenManager.h"
#include "game/core/tables/TextValues.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/PairingPayloads.h"

namespace dov {
namespace {

// Java classes are found by this path at run time, so renaming the class on the Java side breaks
// each call here without a compile error.
constexpr java::Class service{"jp/velmora/pravutils/AwsForPairingManager"};

std::string ownName() { return HunterGuildManager::getInstance()->getMyName(); }

/// Sends a request. It fails for players without an id, because they would all share one record.
template <class... Arguments>
void request(Event<>& failure, const char* method, const Arguments&... arguments) {
    // Without an id the Java method isn't called at all. If the call succeeds, no event is sent
    // here; the outcome has to come in through the functions below.
    if (UserTokenManager::getInstance()->hasUserToken() &&
        service.call(method, arguments..., AwsBridgeForPairing::debugMode()))
        return;
    // Captured by reference, so the event must still exist when the posted function runs.
    director().post([&failure] { failure.send(); });
}

template <class Payload>
void post(Event<Payload>& event, Payload payload) {
    // The payload is moved into the function, because the caller's copy is gone by the time it
    // runs.
    director().post([&event, payload = std::move(payload)] { event.send(payload); });
}

}  // namespace

void AwsBridgeForPairing::initCognito() { service.call("initCognito", AwsBridge::getPoolId()); }

std::string AwsBridgeForPairing::getUserId() {
    UserTokenManager& tokens = *UserTokenManager::getInstance();
    // If the new id can't be stored, the rollback discards it, because friends made with it would be lost on
    // exit.
    if (!tokens.hasUserToken())
        transaction([&] { return tokens.generateUserToken() && tokens.setUserToken(); });
    // Reached even if no id could be made; request() then stops the call with its own check.
    return tokens.getUserToken();
}

void AwsBridgeForPairing::registerUserData() {
    // getUserId() runs before request() starts, as its argument. A new player's id is therefore
    // already there when hasUserToken() is checked.
    request(events::registerUserFailed, "registerUserDataNative", getUserId(), ownName());
}

void AwsBridgeForPairing::getMyUserData() {
    request(events::getMyUserDataFailed, "getMyUserDataNative", getUserId());
}

void AwsBridgeForPairing::updateUserData(const std::string& name, int meatId, int vegeId) {
    request(events::updateUserDataException, "updateUserDataNative", getUserId(), name, meatId, vegeId);
}

void AwsBridgeForPairing::getPairingId() {
    request(events::getPairingIDFailed, "getPairingIdNative", getUserId(), ownName());
}

void AwsBridgeForPairing::checkPairingStatus(const std::string& number) {
    // Bypasses request(), since no user id is sent. A call that fails here sends no event, so a
    // caller can't count on an answer.
    service.call("checkPairingStatusNative", toInt(number), debugMode());
}

void AwsBridgeForPairing::deletePairingData(const std::string& number) {
    service.call("deletePairingDataNative", toInt(number), debugMode());
}

void AwsBridgeForPairing::getPairingUserData(const std::string& number) {
    // The number goes out as text here, while checkPairingStatus and deletePairingData convert it
    // to an integer.
    request(events::findPairingUserException, "getPairingUserDataNative", number, getUserId(), ownName());
}

void AwsBridgeForPairing::getFriendList() {
    request(events::friendListFailed, "getFriendListNative", getUserId());
}

void AwsBridgeForPairing::removeFriend(const std::string& friendId) {
    request(events::didRemoveFriendFailed, "removeFriendNative", getUserId(), friendId);
}

void AwsBridgeForPairing::didGetParingId(const std::string& text) {
    post(events::getPairingID, pairingPayloads::readPairingId(text));
}

// The JSON is passed on unread; a listener can turn it into users with parseFriendList.
void AwsBridgeForPairing::didGetFriendList(const std::string& json) { post(events::friendList, {json}); }

void AwsBridgeForPairing::didGetMyUserdata(const std::string& json) { post(events::getMyUserData, {json}); }

void AwsBridgeForPairing::didUpdateMyUserdata(const std::string& json) {
    post(events::updateUserData, {json});
}

void AwsBridgeForPairing::didGetPairingUserData(const std::string& name) {
    post(events::findPairingUser, {pairingPayloads::readName(name)});
}

void AwsBridgeForPairing::didCheckPairingStatus(bool isUsed, const std::string& name) {
    post(events::didCheckPairingStatus, {isUsed, pairingPayloads::readName(name)});
}

void AwsBridgeForPairing::parsePairingError(const std::string& text) {
    post(events::findPairingUserFailed, pairingPayloads::readError(text));
}

void AwsBridgeForPairing::parseUpdateUserDataError(const std::string& text) {
    // An error is reported as didUpdateMyUserData with false in front, while a successful update
    // arrives as a different event, updateUserData. A caller that waits for the end of an update
    // must listen to both.
    const events::PairingError error = pairingPayloads::readError(text);
    post(events::didUpdateMyUserData, {false, error.errorId, error.errorMessage});
}

// The result can be empty, so check it before use.
std::optional<GuildUserData> AwsBridgeForPairing::parseUserData(const std::string& json) {
    return pairingPayloads::readUserData(json);
}

// An empty optional differs from an empty list, which is a valid result without friends.
std::optional<std::vector<GuildUserData>> AwsBridgeForPairing::parseFriendList(const std::string& json) {
    return pairingPayloads::readFriendList(json);
}

}  // namespace dov
