#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "game/core/save/Transaction.h"

namespace dov {

/// The id under which the hunters' guild knows the player. Ask for one when there is none, and store it:
///
///     if (tokens.hasUserToken() || (tokens.generateUserToken() && tokens.setUserToken())) …
class UserTokenManager : public Instance<UserTokenManager> {
  public:
    void initData() {}

    bool hasUserToken() const { return !getUserToken().empty(); }
    const std::string& getUserToken() const;
    /// False when the phone gives no id; the present one stays.
    bool generateUserToken();
    /// Puts it into the save. False when there is none: players without an id would all be one.
    bool setUserToken();

  private:
    mutable CopyOfSave<std::string> token;
};

}  // namespace dov
