#pragma once

namespace dov {

/// Mixin for things in the home whose taps can be switched off, for example while a bonus plays.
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
