#pragma once

#include <string>

#include "game/ui/Kit.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class ListView;

/// The base of popups for choosing one of many: a heading, a prompt and a list of pictures with names, some
/// of them checked. A subclass defines the choices and what a tap does, and adds its button below `panel`.
class PickerPopup : public Made<PickerPopup, PopupBaseLayer> {
  public:
    struct Choice {
        std::string picture;
        std::string name;
        bool checked = false;
        Color color = kit::brown;
    };

  protected:
    struct Look {
        const char* panelFile;
        const char* plateFile;
        const char* checkFile;
        float height = 718;
        float rowHeight = 116;
    };

    bool init(const Look& style, const std::string& title, const std::string& prompt);
    virtual int choiceCount() const = 0;
    virtual Choice choiceAt(int index) const = 0;
    virtual void pick(int index) = 0;
    void reload();

    NineSlice* panel = nullptr;

  private:
    void fillRow(Node& row, const Choice& choice) const;

    Look look{};
    ListView* list = nullptr;
};

}  // namespace dov
