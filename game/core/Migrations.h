#pragma once

#include <string>

namespace dov {

class SystemData;

/// Upgrades an old save to the current version, step by step. Each step is stored together with the version
/// it leads to. A step that fails changes nothing and is tried again at the next start.
namespace migrations {

inline constexpr char currentVersion[] = "3.0.0.3";
/// The setting that makes the title screen show the update notes once.
inline constexpr char updatePopupKey[] = "DefaultKeyUpdatePopup";

/// Whether this game can play a save of that version, at once or after some steps.
bool isKnown(const std::string& version);

/// False when the save could not be upgraded; the game can't be played on it then.
bool run(SystemData& data);

}  // namespace migrations

}  // namespace dov
