#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace dov {

/// One result in the trap's history. There are four check hours a day, and after each one the player can
/// check the trap.
struct TrapHistory {
    std::string time;
    std::string result;
    int resultType = 0;
    int trapId = 0;
};

/// The latest results of all traps, together at most sixteen.
class TrapHistoryManager {
  public:
    enum RESULT_TYPE {
        failed = 0,
        success = 1,
        passed = 2,  // the trap was full already
        rareEvent = 3,
    };

    /// All stored results, the latest first.
    static std::vector<TrapHistory> getAllResources();
    static bool isEmpty();
    /// The number of stored catches of the given trap, except the snake.
    static int getSuccessCount(int trapId);

    static bool saveFailedLog(const std::string& trapName, int64_t time, int trapId) {
        return saveLog(failed, time, trapId, trapName);
    }
    static bool saveSuccessLog(const std::string& trapName, const std::string& targetName,
                               const std::string& weight, int64_t time, int trapId) {
        return saveLog(success, time, trapId, trapName, targetName, weight);
    }
    static bool savePassedLog(const std::string& trapName, int64_t time, int trapId) {
        return saveLog(passed, time, trapId, trapName);
    }
    static bool saveRareEventLog(const std::string& trapName, int64_t time, int trapId) {
        return saveLog(rareEvent, time, trapId, trapName);
    }

  private:
    static bool saveLog(RESULT_TYPE type, int64_t time, int trapId, const std::string& trapName,
                        const std::string& targetName = {}, const std::string& weight = {});
};

}  // namespace dov
