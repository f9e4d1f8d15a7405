#pragma once

#include "engine/base/Ref.h"
#include "game/core/save/SavedValues.h"

namespace dov {

/// Texts of the system beside the player's values: the version of the save, stamps of what was downloaded,
/// ids. No singleton: create one where it is needed.
class SystemData : public Made<SystemData, Ref>, public SQLiteBase {
  public:
    SystemData() : SQLiteBase("system_data") {}
    bool init() { return true; }
    /// Brings a save that an older game made up to the present version, once at the start. False when
    /// that failed.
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

    /// The id under which the backups know this device; it stays on the device when a save moves.
    std::string getBackupId() const;
    void setBackupId(const std::string& id);
    /// True once after an update that brought something to tell.
    bool needShowUpdatePopup();
};

}  // namespace dov
