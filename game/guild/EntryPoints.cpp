/*
 * Receives the results that the Java class AwsForPairingManager reports through JNI and passes
 * them on to the game as events. Results without data go straight to `post`, which leaves the
 * sending to the director. Results with text are first copied into C++ strings, because a
 * `jstring` is valid only until the native call returns. AwsBridgeForPairing then takes the text
 * and sends the matching event.
 */
#include "game/core/EntryPoint.h"
#include "game/guild/AwsBridgeForPairing.h"
#include "game/guild/Events.h"

using namespace dov;

namespace {

// Java may call from any thread, so the event is queued instead of being sent here. The lambda
// keeps a reference that is used after this function has returned, so `event` must be a global,
// like those of Events.h, and not a local object.
void post(Event<>& event) {
    director().post([&event] { event.send(); });
}

}  // namespace

ENTRY_POINT(AwsForPairingManager, didRegisterUserData)(JNIEnv*, jclass) { post(events::registerUser); }

ENTRY_POINT(AwsForPairingManager, didRegisterUserDataFailed)(JNIEnv*, jclass) {
    post(events::registerUserFailed);
}

ENTRY_POINT(AwsForPairingManager, didGetPairingId)(JNIEnv* env, jclass, jstring text) {
    AwsBridgeForPairing::didGetParingId(java::text(env, text));
}

ENTRY_POINT(AwsForPairingManager, didGetPairingIdFailed)(JNIEnv*, jclass) {
    post(events::getPairingIDFailed);
}

ENTRY_POINT(AwsForPairingManager, didGetMyUserData)(JNIEnv* env, jclass, jstring json) {
    AwsBridgeForPairing::didGetMyUserdata(java::text(env, json));
}

ENTRY_POINT(AwsForPairingManager, didGetMyUserDataFailed)(JNIEnv*, jclass) {
    post(events::getMyUserDataFailed);
}

ENTRY_POINT(AwsForPairingManager, didGetPairingUserData)(JNIEnv* env, jclass, jstring name) {
    AwsBridgeForPairing::didGetPairingUserData(java::text(env, name));
}

// A failure comes with the service's error text, which has to be parsed. The exception below has
// no text and therefore has its own event.
ENTRY_POINT(AwsForPairingManager, didGetPairingUserDataFailed)(JNIEnv* env, jclass, jstring error) {
    AwsBridgeForPairing::parsePairingError(java::text(env, error));
}

ENTRY_POINT(AwsForPairingManager, didGetPairingUserDataException)(JNIEnv*, jclass) {
    post(events::findPairingUserException);
}

ENTRY_POINT(AwsForPairingManager, didGetFriendList)(JNIEnv* env, jclass, jstring json) {
    AwsBridgeForPairing::didGetFriendList(java::text(env, json));
}

ENTRY_POINT(AwsForPairingManager, didGetFriendListFailed)(JNIEnv*, jclass) { post(events::friendListFailed); }

ENTRY_POINT(AwsForPairingManager, didUpdateUserData)(JNIEnv* env, jclass, jstring json) {
    AwsBridgeForPairing::didUpdateMyUserdata(java::text(env, json));
}

ENTRY_POINT(AwsForPairingManager, didUpdateUserDataFailed)(JNIEnv* env, jclass, jstring error) {
    AwsBridgeForPairing::parseUpdateUserDataError(java::text(env, error));
}

ENTRY_POINT(AwsForPairingManager, didUpdateUserDataException)(JNIEnv*, jclass) {
    post(events::updateUserDataException);
}

// `jboolean` is an 8-bit number, so the comparison turns each value except 0 into true.
ENTRY_POINT(AwsForPairingManager, didCheckPairingStatus)(JNIEnv* env, jclass, jboolean isUsed, jstring name) {
    AwsBridgeForPairing::didCheckPairingStatus(isUsed != JNI_FALSE, java::text(env, name));
}

ENTRY_POINT(AwsForPairingManager, didRemoveFriend)(JNIEnv*, jclass) { post(events::didRemoveFriend); }

ENTRY_POINT(AwsForPairingManager, didRemoveFriendFailed)(JNIEnv*, jclass) {
    post(events::didRemoveFriendFailed);
}
