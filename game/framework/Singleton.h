#pragma once

#include "game/Engine.h"

namespace Pebblestone {

namespace detail {
template <class T> Ref<T>& foundOrLive(Ref<T>& instance) {
    if (!instance) instance = scenes().findFirst<T>();
    return instance;
}
} // namespace detail

/// A manager that exists once. The first use finds it in the loaded scenes or makes a bare one, so clean-up code asks
/// CheckInstance first.
template <class T> class Singleton : public Component {
public:
    static T& Instance() {
        if (!detail::foundOrLive(_instance)) {
            Object& object = Object::make("");
            _instance = &object.add<T>();
            object.setName(_instance->type().name + "(Singleton)");
        }
        return *_instance;
    }
    /// Whether somebody has used it and it is still there. Neither searches nor makes one.
    static bool CheckInstance() { return bool(_instance); }

protected:
    void onDestroy() override { _instance = nullptr; }

private:
    inline static Ref<T> _instance;
};

/// A controller that stands in a scene with its settings. There may be none: test it where the game scene may be gone.
template <class T> class SingletonMB : public Component {
public:
    static Ref<T> Instance() { return detail::foundOrLive(_instance); }
    static bool CheckInstance() { return bool(_instance); }

protected:
    void onDestroy() override { _instance = nullptr; }

private:
    inline static Ref<T> _instance;
};

} // namespace Pebblestone
