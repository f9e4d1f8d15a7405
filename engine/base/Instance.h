#pragma once

namespace dov {

/// The registry of all managers. `frameLoop::clear` and the test fixture empty it, destroying the newest
/// first.
namespace instances {
void add(void (*destroy)());
void clear();
}  // namespace instances

/// Gives a manager its `getInstance`: made on first use, and registered before `initData` loads its data,
/// because loading may ask for the manager again.
template <class Manager>
class Instance {
  public:
    static Manager* getInstance() {
        if (!instance) {
            instance = new Manager();
            instances::add([] {
                delete instance;
                instance = nullptr;
            });
            instance->initData();
        }
        return instance;
    }
    static bool exists() { return instance != nullptr; }

  protected:
    Instance() = default;
    ~Instance() = default;
    void initData() {}

  private:
    static inline Manager* instance = nullptr;
};

}  // namespace dov
