#pragma once

#include "engine/object/Component.h"
#include "engine/time/Clocks.h"

#include <coroutine>

namespace engine {

namespace detail {
struct Run;
}

/// Something that a routine can wait for with co_await. It is asked once a frame, from the next one on.
class Wait {
public:
    virtual ~Wait() = default;
    virtual bool over() = 0;
    virtual bool afterDrawing() const { return false; } ///< asked at the end of the frame instead
    virtual bool outlastsHiding() const { return false; }

    bool await_ready() const { return false; }
    template <class Promise> void await_suspend(std::coroutine_handle<Promise> routine) {
        waitIn(*routine.promise().run);
    }
    void await_resume() const {}

private:
    void waitIn(detail::Run& run);
};

/// Work over many frames: a method of a component that returns Routine and uses co_await. Calling it runs it up to its
/// first wait. It ends with its component, and when its object is hidden, unless it waits for an Answer then. On a
/// hidden object it does not start.
///
/// Arguments are copied into the routine. Take them by value: what a reference refers to may be gone after a wait.
class Routine {
public:
    struct promise_type;

    Routine() = default;
    /// May be called from inside the routine itself, and after its end.
    void stop();
    bool running() const;
    /// Whether it was ever started; stays true after the end until it is assigned anew.
    explicit operator bool() const { return run_ != nullptr; }

    /// co_await another routine: goes on when it has ended by itself; never, when it was stopped.
    auto operator co_await() const;

private:
    friend class Routines;
    explicit Routine(std::shared_ptr<detail::Run> run)
        : run_(std::move(run)) {}
    std::shared_ptr<detail::Run> run_;
};

namespace detail {

struct Run {
    std::coroutine_handle<> routine;
    Ref<Component> owner;
    Wait* wait = nullptr;
    int frame = 0, pass = 0; ///< in which the wait began
    bool finished = false, stopped = false;
    bool wasHidden = false; ///< by something that it did itself; its next wait decides whether it goes on
    bool outlastsHiding() const { return !over() && wait && wait->outlastsHiding(); }
    bool over() const { return finished || stopped; }
};

} // namespace detail

/// Runs all routines, in the order in which they were started.
class Routines {
public:
    void frame();
    void endOfFrame();
    void stopAll(Component& owner);
    /// Stops the routines of a component whose object was hidden, but for those whose wait outlasts that.
    void stopHidden(Component& owner);
    /// Stops all routines on the object and below it.
    void stopBelow(const Object& top);
    /// Stops only those of them that would outlast hiding.
    void stopOutlasting(const Object& top);
    /// Lets it go on if what it waits for is there.
    void goOn(const std::shared_ptr<detail::Run>& run);
    size_t count() const { return runs_.size(); }

private:
    friend struct Routine::promise_type;
    friend class Routine;
    friend class Wait;
    std::shared_ptr<detail::Run> add(std::coroutine_handle<> routine, Component& owner);
    void pass(bool afterDrawing);
    void end(detail::Run& run, bool finished);

    std::vector<std::shared_ptr<detail::Run>> runs_;
    int pass_ = 0;
};

Routines& routines();

struct Routine::promise_type {
    /// For a routine that is a method, or a function that takes its component as the first argument.
    template <class... A> explicit promise_type(Component& owner, A&&...)
        : run(routines().add(std::coroutine_handle<promise_type>::from_promise(*this), owner)) {}
    /// For a routine in braces, which comes before its arguments.
    template <class Code, class... A>
    requires(!std::derived_from<Code, Component>) promise_type(Code&, Component& owner, A&&...)
        : promise_type(owner) {}

    Routine get_return_object() { return Routine(run->stopped ? nullptr : run); }
    auto initial_suspend() {
        struct Start {
            bool may;
            bool await_ready() const { return may; }
            void await_suspend(std::coroutine_handle<>) const {}
            void await_resume() const {}
        };
        return Start{!run->stopped};
    }
    std::suspend_always final_suspend() noexcept {
        routines().end(*run, true);
        return {};
    }
    void return_void() {}
    void unhandled_exception();

    std::shared_ptr<detail::Run> run;
};

inline auto Routine::operator co_await() const {
    struct UntilEnd final : Wait {
        explicit UntilEnd(std::shared_ptr<detail::Run> run)
            : run(std::move(run)) {}
        bool over() override { return !run || run->finished; }
        bool outlastsHiding() const override { return run && run->outlastsHiding(); }
        std::shared_ptr<detail::Run> run;
    };
    return UntilEnd(run_);
}

namespace detail {

struct NextFrame final : Wait {
    bool over() override { return true; }
};
struct EndOfFrame final : Wait {
    bool over() override { return true; }
    bool afterDrawing() const override { return true; }
};
struct UntilTime final : Wait {
    UntilTime(double (Clocks::*clock)() const, double seconds)
        : clock(clock)
        , due((clocks().*clock)() + seconds) {}
    bool over() override { return (clocks().*clock)() >= due; }
    double (Clocks::*clock)() const;
    double due;
};
template <class Condition> struct Until final : Wait {
    explicit Until(Condition condition)
        : condition(std::move(condition)) {}
    bool over() override { return condition(); }
    Condition condition;
};

} // namespace detail

inline auto nextFrame() { return detail::NextFrame(); }
inline auto endOfFrame() { return detail::EndOfFrame(); } ///< after drawing
inline auto gameSeconds(double s) { return detail::UntilTime(&Clocks::game, s); }
inline auto engineSeconds(double s) { return detail::UntilTime(&Clocks::engine, s); }
inline auto realSeconds(double s) { return detail::UntilTime(&Clocks::real, s); }
template <class Condition> auto until(Condition condition) { return detail::Until<Condition>(std::move(condition)); }

} // namespace engine
