#pragma once

#include "engine/object/Routines.h"

#include <optional>

namespace engine {

/// Lets a routine wait for what is told through a callback:
///     Answer<bool> paid;
///     store.buy(id, paid.giver());
///     if (co_await paid) …
/// The first answer counts. When all givers have been dropped without one it is `T()`, so that nobody waits for ever.
/// The routine goes on even if its object is hidden meanwhile, as whatever asks the player may well cover it.
template <class T> class Answer final : public Wait {
public:
    Callback<void(T)> giver() const {
        return [value = value_](T answer) {
            if (!*value) *value = std::move(answer);
        };
    }
    /// A callback that always gives this one answer.
    Callback<void()> giver(T answer) const {
        return [give = giver(), answer] { give(answer); };
    }
    /// The routine goes on within the call, so before whatever the giver does next, and not in the next frame.
    Callback<void(T)> giverAtOnce() const {
        return [give = giver(), asker = std::weak_ptr(asker_)](T answer) {
            give(std::move(answer));
            if (auto waiting = asker.lock()) routines().goOn(std::exchange(*waiting, {}).lock());
        };
    }

    /// Expires when nobody waits any more, as after the screen that asked was closed.
    std::weak_ptr<void> asker() const { return asker_; }

    Answer() = default;
    Answer(Answer&&) = default;

    bool over() override { return *value_ || value_.use_count() == 1; }
    bool outlastsHiding() const override { return true; }
    bool await_ready() { return over(); }
    template <class Promise> void await_suspend(std::coroutine_handle<Promise> routine) {
        *asker_ = routine.promise().run;
        Wait::await_suspend(routine);
    }
    T await_resume() const { return value_->value_or(T()); }

private:
    std::shared_ptr<std::optional<T>> value_ = std::make_shared<std::optional<T>>(); ///< shared with the givers alone
    std::shared_ptr<std::weak_ptr<detail::Run>> asker_ = std::make_shared<std::weak_ptr<detail::Run>>();
};

} // namespace engine
