#pragma once

namespace dov {

/// The singletons that have been created, such as managers. `clear` destroys them, the newest first.
namespace instances {
void add(void (*destroy)());
void clear();
}  // namespace instances

/// The base class of managers, which gives them `getInstance`. A manager is created on first use. While its
/// `initData` loads its data, `getInstance` already returns it.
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
