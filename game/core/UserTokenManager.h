#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "game/core/save/Transaction.h"

namespace dov {

/// The player's id in the hunter guild. If there is none, generate and store one:
///
///     if (tokens.hasUserToken() || (tokens.generateUserToken() && tokens.setUserToken())) …
class UserTokenManager : public Instance<UserTokenManager> {
  public:
    void initData() {}

    bool hasUserToken() const { return !getUserToken().empty(); }
    const std::string& getUserToken() const;
    /// False if the phone provides no id; the current one then stays.
    bool generateUserToken();
    /// Stores the id in the save. False for an empty id, which players without an id would share.
    bool setUserToken();

  private:
    mutable CopyOfSave<std::string> token;
};

}  // namespace dov
