/*
 * Turns text such as "OnClickTicket(0)" into a Binding and carries out its calls. makeBinding
 * finds the operation in the target's type and parses the constants once, so call merely hands
 * over pointers. Text that does not fit throws while the binding is made; what an operation throws
 * later is reported by callAll, which then goes on to the next binding.
 */
#include "engine/object/Binding.h"

#include "engine/fields/Text.h"
#include "engine/object/Component.h"
#include "engine/object/Guard.h"

namespace engine {

void Binding::call(const void* const* carried) const {
    Component* component = target.get();
    if (!component) return;
    // Without constants the event's own values go straight through; makeBinding has checked that
    // their types fit.
    if (constants.empty()) return operation->call(*component, carried);
    std::vector<const void*> arguments;
    for (auto& constant : constants) arguments.push_back(constant.get());
    operation->call(*component, arguments.data());
}

void callAll(const std::vector<Binding>& bindings, const void* const* carried) {
    for (const Binding& binding : bindings) {
        try {
            binding.call(carried);
        } catch (const std::exception& fault) {
            reportFault(binding.operation->name, fault);
        }
    }
}

// A copied binding still names the original's component. If that component is being copied too,
// the target moves to its copy; otherwise it stays as it was.
void detail::relinkTarget(Ref<Component>& target) {
    if (Component* component = target.get())
        if (Mortal* copy = copyBeingMade(*component)) target = dynamic_cast<Component*>(copy);
}

std::string_view operationName(std::string_view binding) { return trimmed(binding.substr(0, binding.find('('))); }

static std::vector<std::string_view> constantTexts(std::string_view text) {
    size_t open = text.find('(');
    if (open == std::string_view::npos) return {};
    if (text.back() != ')') throw Error("'" + std::string(text) + "' lacks its closing bracket");
    // In "OnClickTicket(0)" the bracket is at 13 and the size is 16, so 16 - 13 - 2 = 1 character
    // is taken from 14 on.
    std::string_view inside = trimmed(text.substr(open + 1, text.size() - open - 2));
    return inside.empty() ? std::vector<std::string_view>() : split(inside, ',');
}

Binding makeBinding(Component& target, std::string_view text, const std::vector<const ValueType*>& carried) {
    text = trimmed(text);
    const Operation* operation = target.type().findOperation(operationName(text));
    if (!operation) throw Error(target.type().name + " has no operation " + std::string(operationName(text)));

    auto texts = constantTexts(text);
    auto& parameters = operation->parameters;
    Binding binding{&target, operation, {}};
    if (texts.empty()) {
        // The operation may take fewer values than the event carries, but they must be the first
        // ones, in order. The size is compared first because std::equal has no end for carried.
        bool fits =
            parameters.size() <= carried.size() && std::equal(parameters.begin(), parameters.end(), carried.begin());
        if (!fits) throw Error(operation->name + " needs arguments that the event does not carry");
        return binding;
    }
    if (texts.size() != parameters.size())
        throw Error(operation->name + " takes " + toText(int64_t(parameters.size())) + " arguments");
    for (size_t i = 0; i < texts.size(); i++) {
        std::shared_ptr<void> value = parameters[i]->make();
        valueFromText(*parameters[i], value.get(), trimmed(texts[i]));
        binding.constants.push_back(std::move(value));
    }
    return binding;
}

} // namespace engine
