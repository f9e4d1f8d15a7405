/*
 * Keeps a short log of trap results in the trap_history table. Each result is stored as finished
 * text together with its type and trap, so lists need no formatting but the time, while counts can
 * still filter by type. Saving also trims the oldest entries.
 */
#include "game/trap/TrapHistoryManager.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/TimeUtil.h"
#include "game/core/save/SQLiteBase.h"

namespace dov {
namespace {

struct Words {
    const char* key;
    const char* text;
};
/// The texts of the history, indexed by RESULT_TYPE.
constexpr Words words[] = {
    {"trap_history_manager_log_failed", "獲物がいた気配はあるが%sは作動しなかった・・・"},
    {"trap_history_manager_log_success", "%sで%s%skgをゲット！"},
    {"trap_history_manager_log_passed", "%sはいっぱいだった・・・"},
    {"trap_history_manager_log_rare", "なんと%sにツチノコがかかっていた！！！"},
};

int countRows() { return SQLiteBase::value<int>(0, "select count(*) from trap_history"); }

std::string timeText(int64_t time) {
    // tm_mon starts at 0, hence the 1 added below: March 7 at 8:05 becomes "3/7 08:05".
    const std::tm day = TimeUtil::localTime(time);
    return format("%d/%d %02d:%02d", day.tm_mon + 1, day.tm_mday, day.tm_hour, day.tm_min);
}

}  // namespace

std::vector<TrapHistory> TrapHistoryManager::getAllResources() {
    std::vector<TrapHistory> history;
    for (const auto& [time, result, type, trap] : SQLiteBase::rows<int64_t, std::string, int, int>(
             "select trap_time, result, result_type, trap_id from trap_history order by trap_time desc"))
        history.push_back({timeText(time), result, type, trap});
    return history;
}

// TrapManager takes an empty history to mean that no trap was ever checked.
bool TrapHistoryManager::isEmpty() { return countRows() == 0; }

int TrapHistoryManager::getSuccessCount(int trapId) {
    return SQLiteBase::value<int>(0, "select count(*) from trap_history where trap_id=? and result_type=?",
                                  trapId, int{success});
}

bool TrapHistoryManager::saveLog(RESULT_TYPE type, int64_t time, int trapId, const std::string& trapName,
                                 const std::string& targetName, const std::string& weight) {
    constexpr int mostRows = 16;
    return transaction([&] {
        // Every text gets the same three values in this order. Those for other results than a
        // catch use just the trap's name, so it must stay first.
        const std::string text =
            format(LocalizedString(words[type].key, words[type].text), trapName, targetName, weight);
        SQLiteBase::write(
            "insert into trap_history (trap_time, result, result_type, trap_id) values(?,?,?,?)", time, text,
            int{type}, trapId);
        // The new row is counted too, so the 17th triggers the deletion. Rows that share the
        // oldest time go together, which can leave fewer than 16.
        if (countRows() > mostRows)
            SQLiteBase::write(
                "delete from trap_history where trap_time=(select min(trap_time) from trap_history)");
    });
}

}  // namespace dov
