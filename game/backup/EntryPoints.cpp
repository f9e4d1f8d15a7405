/*
 * Receives the calls of the Java side and passes them on to the game. Java may call on a thread of
 * its own, so the functions that touch game state only read their arguments there and post the
 * rest to the main thread. Answers about the backup go to the slot of their request in
 * PendingAnswers, and reports about the saved game go to GooglePlusManager or become an event.
 */
#include "game/backup/AwsBridge.h"
#include "game/backup/Events.h"
#include "game/backup/GooglePlusManager.h"
#include "game/backup/PendingAnswers.h"
#include "game/core/EntryPoint.h"

using namespace dov;

namespace {

using Slot = PendingAnswers::Slot;

void answer(Slot slot, bool success, const std::string& text = {}) {
    // Captures by value, because `text` refers to a string that is gone when the posted function
    // runs.
    director().post([=] { PendingAnswers::getInstance()->answer(slot, success, text); });
}

}  // namespace

/// Java can call this on any thread, so it must not use the game's state.
extern "C" JNIEXPORT jstring JNICALL Java_jp_velmora_pravutils_AwsManager_getPoolId(JNIEnv* env, jclass) {
    return java::newText(env, AwsBridge::getPoolId());
}

ENTRY_POINT(AwsForBackupManager, didGetBackupURL)(JNIEnv* env, jclass, jstring url) {
    // The Java string is converted before posting, because `env` belongs to this thread and `url`
    // is valid only until this call returns.
    answer(Slot::uploadUrl, true, java::text(env, url));
}

ENTRY_POINT(AwsForBackupManager, didFailedToGetBackupURL)(JNIEnv*, jclass) { answer(Slot::uploadUrl, false); }

ENTRY_POINT(AwsForBackupManager, didGetBackupRestoreURL)(JNIEnv* env, jclass, jstring url) {
    answer(Slot::restoreUrl, true, java::text(env, url));
}

ENTRY_POINT(AwsForBackupManager, didFailedGetBackupRestoreURL)(JNIEnv*, jclass) {
    answer(Slot::restoreUrl, false);
}

ENTRY_POINT(AwsForBackupManager, didRegisterPassword)(JNIEnv*, jclass) {
    answer(Slot::registerPassword, true);
}

ENTRY_POINT(AwsForBackupManager, didFailedRegisterPassword)(JNIEnv*, jclass) {
    answer(Slot::registerPassword, false);
}

ENTRY_POINT(AwsForBackupManager, didCheckBackupIdExist)(JNIEnv* env, jclass, jstring result) {
    // Success means only that the cloud has answered. Whether the id exists is told by the text,
    // which the callback must compare with `yes`.
    answer(Slot::checkBackupId, true, java::text(env, result));
}

ENTRY_POINT(AwsForBackupManager, didFailedCheckBackupIdExist)(JNIEnv*, jclass) {
    answer(Slot::checkBackupId, false);
}

ENTRY_POINT(AwsForBackupManager, didCheckBackupIdAndPassword)(JNIEnv* env, jclass, jstring result) {
    // As with the id, a wrong password also arrives as a success, with a text other than `yes`.
    answer(Slot::checkPassword, true, java::text(env, result));
}

ENTRY_POINT(AwsForBackupManager, didFailedCheckBackupIdAndPassword)(JNIEnv*, jclass) {
    answer(Slot::checkPassword, false);
}

ENTRY_POINT(GooglePlusManager, googlePlusCompleted)(JNIEnv*, jclass, jint status) {
    director().post([status] { GooglePlusManager::getInstance()->finishedProcess(status); });
}

ENTRY_POINT(GooglePlusManager, googlePlusStartProcess)(JNIEnv*, jclass) {
    // The loading overlay is shown already.
}

ENTRY_POINT(GooglePlusManager, googlePlusDeviceConfirm)(JNIEnv*, jclass, jstring) {
    director().post([] { events::backupConfirm.send(); });
}

ENTRY_POINT(GooglePlusManager, googlePlusUpdateDeviceID)(JNIEnv* env, jclass, jstring device) {
    // The capture converts the string at once, on Java's thread. During a load this report must
    // come before the last `loaded`, which uses up the source device.
    director().post([id = java::text(env, device)] { GooglePlusManager::getInstance()->updateDeviceID(id); });
}
