/*
 * Reports a failed save in a message box, with built-in Japanese texts for keys that the strings
 * file lacks.
 */
#include "game/app/Messages.h"

#include "game/app/LocalizedString.h"

namespace dov {

void tellSaveFailed(std::function<void()> closed) {
    tellPlayer(LocalizedString("save_failed_title", "エラー"),
               LocalizedString("save_failed_body",
                               "データを保存できませんでした。\n端末の空き容量をご確認ください。"),
               std::move(closed));
}

}  // namespace dov
