#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

/// Many kinds of nodes on one screen, so that its picture shows whether they are drawn correctly.
class DemoLayer : public Made<DemoLayer, Layer> {
  public:
    bool init();

  private:
    /// Adds a cell to the grid, with its name below. (0, 0) is the cell's centre.
    ref<Node> cell(const std::string& name);
    void addPictures();
    void addTexts();
    void addButtons();
    void addMovement();
    void addPages();

    int cells = 0;
};

}  // namespace dov
