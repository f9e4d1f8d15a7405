/*
 * Runs the cloud side of the backup by calling a Java class and matching its later answers to
 * callbacks. The existence check for a new id blocks until it has a result, while questions that
 * go through a slot of PendingAnswers get their reply in a later frame. Upload and restore are
 * both chains: ask Java for a URL, transfer the payload over HTTP, then report the result as an
 * event. The stored backup id ties the parts together, because uploads run under it and the
 * password flag belongs to it.
 */
#include "game/backup/AwsBridgeForBackup.h"

#include "engine/app/Seed.h"
#include "engine/java/Java.h"
#include "engine/net/Http.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/Events.h"
#include "game/backup/PendingAnswers.h"
#include "game/backup/SaveTransfer.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/core/tables/MD5.h"

namespace dov {
namespace {

using Slot = PendingAnswers::Slot;

constexpr java::Class backupService{"jp/velmora/pravutils/AwsForBackupManager"};
// Players copy the id by hand, so it has neither the letter O nor a zero.
constexpr std::string_view idAlphabet = "ABCDEFGHIJKLMNPQRSTUVWXYZ123456789";
// The alphabet has 25 letters and 9 digits, so there are 34 choices for each of the 16 places.
constexpr size_t idLength = 16;
// 8 << 20 is 8 * 1,048,576 = 8,388,608. Only the download of a restore passes this limit.
constexpr size_t largestPayload = 8 << 20;
constexpr int httpOk = 200;
constexpr int httpNotFound = 404;

std::string storedId() { return SystemData::create()->getBackupIdForAws(); }

/// Can be called after the request was sent, because answers reach the main thread in a later frame.
void expect(Slot slot, bool wasAsked, PendingAnswers::Callback reply) {
    PendingAnswers::getInstance()->expect(slot, wasAsked, std::move(reply));
}

}  // namespace

void AwsBridgeForBackup::initCognito() { backupService.call("initCognito", AwsBridge::getPoolId()); }

// The id

bool AwsBridgeForBackup::hasBackupId() { return !storedId().empty(); }

// Appends one character for each random number until the id is full. A number of 36, for example,
// gives 36 % 34 = 2, which is the letter C.
std::string AwsBridgeForBackup::generateBackupId() {
    std::string id;
    while (id.size() < idLength) id += idAlphabet[seed::next() % idAlphabet.size()];
    return id;
}

bool AwsBridgeForBackup::checkBackupIdExist(const std::string& backupId) {
    return backupService.ask<bool>("checkBackupIdExist", backupId);
}

// A taken id uses up one draw and leads to the next, while a failed write to the save ends the
// search at once. Both ways end in the error event, and `done` is then not called.
void AwsBridgeForBackup::registerBackupId(const TextCallback& done) {
    for (int draw = 0; draw < AwsBridge::mostDraws; ++draw) {
        const std::string id = generateBackupId();
        if (checkBackupIdExist(id)) continue;
        backupService.call("registerBackupId", id);
        // The id and the flag change in one transaction. A new id next to the old id's flag of 1
        // would make needRegisterPassword() return false, and the player would not be asked for a
        // password.
        const bool isStored = transaction([&] {
            SystemData::create()->setBackupIdForAws(id);
            UserData::getInstance()->setDidRegisterPassword(0);  // the new id has no password yet
        });
        if (!isStored) break;
        if (done) done(id);
        return;
    }
    events::backupDataRegisterError.send();
}

void AwsBridgeForBackup::checkBackupIdForAwsExist(const std::string& backupId, Reply reply) {
    expect(Slot::checkBackupId, backupService.call("checkBackupIdForAwsExist", backupId), std::move(reply));
}

// The password

void AwsBridgeForBackup::registerPassword(const std::string& backupId, const std::string& password,
                                          Reply reply) {
    // Registration and the later check must hash the password in the same way, or a correct
    // password would not match. The callback copies the id, because the answer comes after this
    // call has returned.
    registerPasswordNative(backupId, md5(password),
                           [backupId, reply = std::move(reply)](bool success, const std::string& text) {
                               // The ids differ when a forgotten password is reset on a device with another
                               // save.
                               if (success && backupId == storedId())
                                   UserData::getInstance()->setDidRegisterPassword(1);
                               if (reply) reply(success, text);
                           });
}

void AwsBridgeForBackup::registerPasswordNative(const std::string& backupId, const std::string& digest,
                                                Reply reply) {
    expect(Slot::registerPassword, backupService.call("registerPassword", backupId, digest),
           std::move(reply));
}

void AwsBridgeForBackup::checkBackupIdAndPasswordMatch(const std::string& backupId,
                                                       const std::string& password, Reply reply) {
    checkBackupIdAndPasswordMatchNative(backupId, md5(password), std::move(reply));
}

void AwsBridgeForBackup::checkBackupIdAndPasswordMatchNative(const std::string& backupId,
                                                             const std::string& digest, Reply reply) {
    expect(Slot::checkPassword, backupService.call("checkBackupIdAndPasswordMatch", backupId, digest),
           std::move(reply));
}

// Upload

void AwsBridgeForBackup::backupStart() {
    expect(Slot::uploadUrl, backupService.call("backupStart", storedId()),
           [](bool success, const std::string& url) {
               if (!success) return events::backupDataFailedToGetURL.send();
               uploadBackupData(url, [](const std::string&) { events::backupDataDidUpload.send(); });
           });
}

void AwsBridgeForBackup::uploadBackupData(const std::string& url, TextCallback done) {
    // The save is packed after the URL has arrived, so the upload holds the save as it is now and
    // not as it was at backupStart().
    const std::optional<BackupPayload> payload = saveTransfer::pack();
    if (!payload) return events::backupDataFailedToUpload.send();
    http::send({url, "PUT", payload->toJson()}, [done = std::move(done)](const HttpResponse& response) {
        // Any status but 200 counts as a failure, even another success code such as 204.
        if (response.status != httpOk) return events::backupDataFailedToUpload.send();
        if (done) done(yes);
    });
}

// Restore

void AwsBridgeForBackup::startRestore(const std::string& backupId) {
    // Both callbacks copy the id: the answer with the URL comes in a later frame, when the
    // caller's string may be gone.
    getBackupRestoreURL(backupId, [backupId](const std::string& url) {
        http::send({.url = url, .longestAnswer = largestPayload}, [backupId](const HttpResponse& response) {
            // A 404 is reported as an invalid id, and any other failure, such as a 500, as data
            // that could not be fetched.
            if (response.status == httpOk) return saveBackupData(response.body, backupId);
            (response.status == httpNotFound ? events::backupRestoreIdInvalid
                                             : events::backupRestoreFailedToGetData)
                .send();
        });
    });
}

void AwsBridgeForBackup::getBackupRestoreURL(const std::string& backupId, TextCallback done) {
    expect(Slot::restoreUrl, backupService.call("getBackupRestoreURL", backupId),
           [done = std::move(done)](bool success, const std::string& url) {
               if (!success) return events::backupRestoreFailedToGetURL.send();
               if (done) done(url);
           });
}

// A backup id that is not empty is written into the incoming save, so that this device goes on
// with the id it asked for. An empty one leaves the id that the save brings along.
void AwsBridgeForBackup::saveBackupData(const std::string& text, const std::string& backupId) {
    using saveTransfer::Outcome;
    const std::optional<BackupPayload> payload = BackupPayload::fromJson(text);
    // Text that is no payload ends like a save that restore() refuses, without a call to
    // restore().
    switch (payload ? saveTransfer::restore(*payload, backupId) : Outcome::refused) {
        case Outcome::done:
            return events::backupRestoreDidFinish.send();
        case Outcome::refused:
            return events::backupRestoreFetchedDataInvalid.send();
        case Outcome::failed:
            return events::backupRestoreFailedToSaveData.send();
    }
}

}  // namespace dov
