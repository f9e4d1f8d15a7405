#pragma once

namespace dov {

/// Mixin for everything that can be tapped in the home, so that the scene can disable it while a bonus plays.
class HomeObject {
  public:
    bool getIsEnable() const { return isEnable; }
    void setIsEnable(bool on) { isEnable = on; }

  protected:
    ~HomeObject() = default;

  private:
    bool isEnable = true;
};

}  // namespace dov
