#pragma once

#include "engine/base/Ref.h"
#include "game/core/save/SavedValues.h"

namespace dov {

/// Texts in the save, such as its version, the versions of downloads and ids. Not a singleton: create one
/// where you need it.
class SystemData : public Made<SystemData, Ref>, public SQLiteBase {
  public:
    SystemData() : SQLiteBase("system_data") {}
    bool init() { return true; }
    /// Upgrades the save of an older version, once at the start. Returns false on failure.
    bool initData();

    SAVED_TEXT(DBVersion, "db_version")
    SAVED_TEXT(MenuBannerVersion, "menu_banner_version")
    SAVED_TEXT(MenuBannerLinkUrl, "menu_banner_link_url")
    SAVED_TEXT(UserIdForHunterGuild, "user_id_for_hunter_guild")
    SAVED_TEXT(CollaboManifestVersion, "collabo_manifest_version")
    SAVED_TEXT(CollaboLinkUrl, "collabo_link_url")
    SAVED_TEXT(CollaboIsEnable, "collabo_is_enable")
    SAVED_TEXT(CollaboStartDate, "collabo_start_date")
    SAVED_TEXT(CollaboEndDate, "collabo_end_date")
    SAVED_TEXT(BackupIdForAws, "backup_id_for_aws")

    std::string getSystemData(const std::string& key) const { return getTextForKey(key); }
    bool setSystemData(const std::string& key, const std::string& text) { return setTextForKey(key, text); }

    /// The device's id for backups; it stays on the device when a save moves to another one.
    std::string getBackupId() const;
    void setBackupId(const std::string& id);
    /// True once after an update that has release notes.
    bool needShowUpdatePopup();
};

}  // namespace dov
