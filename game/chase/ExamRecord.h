#pragma once

#include <functional>
#include <string>

#include "game/core/save/SQLiteBase.h"

namespace dov {

/// The saved state of one hunter or chef exam: whether it was ever begun and whether it was passed. Each kind
/// of exam has its own table, with a row for every exam that the player has begun.
class ExamRecord : public SQLiteBase {
  public:
    explicit ExamRecord(const std::string& table) : SQLiteBase(table) {}

    int getId() const { return id; }
    // When the save can't be read, the exam counts as begun and passed, so that nothing is paid twice.
    bool isNew() const;
    bool isCleared() const;
    bool setIsNewOff();

  protected:
    /// Marks the exam as passed and calls `pay`, in one transaction. Returns false if the exam was passed
    /// before, `pay` returns false or the save can't be written.
    bool clearOnce(const std::function<bool()>& pay);

    int id = 0;

  private:
    bool store(const std::string& assignment);
};

}  // namespace dov
