#pragma once

#include "game/Engine.h"

namespace Pebblestone {

/// Hangs a top-level object below the object tagged "GameController", when there is one.
void SetDefaultParent(Transform& transform);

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
    static bool HasInstance() { return CheckInstance(); }
    static void SetDefaultParent(Transform& transform) { Pebblestone::SetDefaultParent(transform); }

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

/// One whose owner makes and destroys it.
template <class T> class Singleton_Manual : public Component {
public:
    inline static Ref<T> Instance;

    static T& CreateInstance(Ref<Object> parent) {
        if (!detail::foundOrLive(Instance)) {
            Object& object = Object::make("", parent);
            Instance = &object.add<T>();
            object.setName(Instance->type().name + "(singleton m)");
            if (!parent) Pebblestone::SetDefaultParent(object.transform());
        }
        return *Instance;
    }
    static void DestroyInstance() {
        if (Instance) Instance->object().destroyNow();
        Instance = nullptr;
    }
};

} // namespace Pebblestone
