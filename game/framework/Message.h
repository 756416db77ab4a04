#pragma once

#include "engine/fields/Error.h"
#include "game/Engine.h"
#include "game/framework/MessageCode.h"

/// What a listener receives. The record behind it is the one that belongs to its code.
struct IMessage {
    explicit IMessage(eMESSAGE_CODE code)
        : code_(code) {}
    eMESSAGE_CODE GetCode() const { return code_; }
    eMESSAGE_CATE GetCate() const { return eMESSAGE_CATE(int(code_) >> 16); }

    /// The record itself. Throws when it is another.
    template <class Record> const Record& as() const {
        if (code_ != Record::Code) throw Error("a message was read as the record of another");
        return static_cast<const Record&>(*this);
    }

private:
    eMESSAGE_CODE code_;
};

namespace Message {

/// Base of the record that is posted with a code.
template <eMESSAGE_CODE code> struct Coded : IMessage {
    static constexpr eMESSAGE_CODE Code = code;
    Coded()
        : IMessage(code) {}
};

} // namespace Message
