#pragma once

#include <functional>
#include <map>
#include <string>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// Waits for answers from the backup's Java side. Answers don't name their request, so there is one slot for
/// each kind of request, and a new request replaces an older one.
class PendingAnswers : public Instance<PendingAnswers> {
  public:
    enum class Slot { uploadUrl, restoreUrl, registerPassword, checkBackupId, checkPassword };
    using Callback = std::function<void(bool success, const std::string& text)>;
    static constexpr double timeLimit = 30;

    /// The callback runs once, in a later frame: with the answer, or with a failure when the request was not
    /// sent or has timed out. It never runs if a newer request has replaced it.
    void expect(Slot slot, bool wasAsked, Callback callback);
    /// An answer without a pending request is dropped.
    void answer(Slot slot, bool success, const std::string& text);

  private:
    std::map<Slot, Callback> callbacks;
    Timers limits;
};

}  // namespace dov
