#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// This device's backup was restored on another device (show), or is valid again (hide).
inline constinit Event<> showBackupDidUsePopup{"kNotifShowBackupDidUsePopup"};
inline constinit Event<> hideBackupDidUsePopup{"kNotifHideBackupDidUsePopup"};

// An upload ends with one of these.
inline constinit Event<> backupDataDidUpload{"NotifBackupDataDidUploadToS3"};
inline constinit Event<> backupDataFailedToGetURL{"NotifBackupDataFailedToGetURL"};
inline constinit Event<> backupDataFailedToUpload{"NotifBackupDataFailedToUploadToS3"};

/// No free device id or backup id was found, or it could not be stored.
inline constinit Event<> backupDataRegisterError{"NotifBackupDataRegisterError"};

// A restore ends with one of these. After all but the first the old save is untouched.
inline constinit Event<> backupRestoreDidFinish{"NotifBackupRestoreDidFinish"};
inline constinit Event<> backupRestoreFailedToGetURL{"NotifBackupRestoreFailedToGetURL"};
inline constinit Event<> backupRestoreIdInvalid{"NotifBackupRestoreIdInvalid"};
inline constinit Event<> backupRestoreFailedToGetData{"NotifBackupRestoreFailedToGetData"};
inline constinit Event<> backupRestoreFetchedDataInvalid{"NotifBackupRestoreFetchedDataInvalid"};
inline constinit Event<> backupRestoreFailedToSaveData{"NotifBackupRestoreFailedToSaveData"};

/// Loading or saving the game services' saved game has ended: a GooglePlusManager::FinishedProcessStatus.
inline constinit Event<int> backupFinished{"NotifBackupFinished"};
inline constinit Event<> signInFailed{"GoolgePlusSignInFailed"};
/// The Java side of the saved game asks for a confirmation. Nothing listens to this event.
inline constinit Event<> backupConfirm{"NotifBackupComfirm"};

}  // namespace dov::events
