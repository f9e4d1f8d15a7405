#pragma once

namespace dov {

/// Mixed into everything that can be tapped in the home: while a bonus plays, the scene switches it off.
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
