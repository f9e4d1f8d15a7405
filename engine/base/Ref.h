#pragma once

#include <atomic>
#include <cstddef>
#include <type_traits>
#include <utility>

namespace dov {

class Ref;

/// The control block of an object's weak handles. It may outlive the object; its pointer is then null.
class WeakBlock {
  public:
    explicit WeakBlock(Ref* owner) : object(owner) {}
    void hold() { references.fetch_add(1, std::memory_order_relaxed); }
    void drop() {
        if (references.fetch_sub(1, std::memory_order_acq_rel) == 1) delete this;
    }
    Ref* object;

  private:
    std::atomic<int> references{1};
};

/// Base of all reference-counted objects. Most are made with `create` (see Made), and all are destroyed with
/// their last `ref`. The reference count is not thread-safe: only weak handles may be passed to other
/// threads.
class Ref {
  public:
    Ref() = default;
    Ref(const Ref&) = delete;
    Ref& operator=(const Ref&) = delete;

    void hold() const { ++references; }
    void drop() const {
        if (--references == 0) end();
    }
    int referenceCount() const { return references; }
    WeakBlock* weakBlock() const;

  protected:
    virtual ~Ref();

  private:
    void end() const;

    mutable int references = 0;
    mutable WeakBlock* weakBlock_ = nullptr;
};

/// Keeps an object alive. Converts to a plain pointer implicitly.
template <class T>
class ref {
  public:
    ref() = default;
    ref(std::nullptr_t) {}                       // NOLINT: an empty handle is written as nullptr
    ref(T* target) : object(target) { hold(); }  // NOLINT: safe, as the object contains its own count
    ref(const ref& other) : object(other.object) { hold(); }
    ref(ref&& other) noexcept : object(std::exchange(other.object, nullptr)) {}
    template <class U, class = std::enable_if_t<std::is_convertible_v<U*, T*>>>
    ref(const ref<U>& other) : object(other.get()) {
        hold();
    }
    ~ref() {
        if (object) object->drop();
    }
    ref& operator=(ref other) noexcept {
        std::swap(object, other.object);
        return *this;
    }

    T* get() const { return object; }
    T* operator->() const { return object; }
    T& operator*() const { return *object; }
    operator T*() const& { return object; }  // NOLINT: reads like the pointer it stands for
    operator T*() && = delete;               // a pointer taken from a temporary handle would dangle
    explicit operator bool() const& { return object != nullptr; }
    explicit operator bool() && { return object != nullptr; }

  private:
    void hold() {
        if (object) object->hold();
    }
    T* object = nullptr;
};

/// Watches an object without keeping it alive; `get` returns nullptr once it is gone.
template <class T>
class weak {
  public:
    weak() = default;
    weak(T* target) : weakBlock_(target ? target->weakBlock() : nullptr) { hold(); }  // NOLINT
    weak(const ref<T>& target) : weak(target.get()) {}                                // NOLINT
    weak(const weak& other) : weakBlock_(other.weakBlock_) { hold(); }
    weak(weak&& other) noexcept : weakBlock_(std::exchange(other.weakBlock_, nullptr)) {}
    ~weak() {
        if (weakBlock_) weakBlock_->drop();
    }
    weak& operator=(weak other) noexcept {
        std::swap(weakBlock_, other.weakBlock_);
        return *this;
    }

    T* get() const { return weakBlock_ ? static_cast<T*>(weakBlock_->object) : nullptr; }
    T* operator->() const { return get(); }
    explicit operator bool() const { return get() != nullptr; }

  private:
    void hold() {
        if (weakBlock_) weakBlock_->hold();
    }
    WeakBlock* weakBlock_ = nullptr;
};

/// Wraps an asynchronous callback (network, phone, posted work): it does nothing once its owner is gone, and
/// keeps the owner alive while it runs. So the call may capture `this`.
///
///     director().post(whileAlive(this, [this] { refresh(); }));
template <class Owner, class Call>
auto whileAlive(Owner* owner, Call call) {
    return [watched = weak<Owner>(owner), call = std::move(call)]<class... Args>(Args&&... args) -> void
               requires std::is_invocable_v<const Call&, Args...>
    {
        if (const ref<Owner> held = watched.get()) call(std::forward<Args>(args)...);
    };
}

/// Gives Class its `create`: makes the object, hands the arguments to `init` and returns an empty ref when
/// `init` returns false. The object is held before `init` runs, so `init` may pass `this` to others.
///
/// Every subclass must derive through Made again, or the inherited `create` would construct the base class;
/// `tools/check-factories` checks that.
template <class Class, class Base>
class Made : public Base {
  public:
    using Base::Base;

    template <class... Args>
    static ref<Class> create(Args&&... args) {
        ref<Class> made(new Class());
        if (!made->init(std::forward<Args>(args)...)) return nullptr;
        return made;
    }
};

}  // namespace dov
