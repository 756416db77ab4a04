/*
 * Exercises the order in which the message bus tells its listeners, also when they send, join,
 * leave, die or throw in the middle of a message. Each Hearer appends its name and the amount to a
 * shared diary, and post returns what one message has added to it.
 */
#include "game/framework/MessageManager.h"
#include "game/framework/MessageSender.h"

#include <gtest/gtest.h>

namespace {

class Hearer : public Component {
public:
    FIELDS(Hearer)
    std::function<void()> then;
    std::string* diary = nullptr;
    void OnGold(const IMessage& message) {
        *diary += name() + message.as<Message::UpdateGold>().value.toText() + " ";
        // Emptied before the call, since the callback may send a message that reaches this same
        // listener again.
        if (then) std::exchange(then, nullptr)();
    }
};
COMPONENT(Hearer)

class MessageTest : public testing::Test {
protected:
    static constexpr auto code = eMESSAGE_CODE::UpdateGold;
    MessageManager& bus = MessageManager::Instance();
    std::string diary;

    Hearer& hearer(const char* name) {
        Hearer& made = Object::make(name, &bus.object()).add<Hearer>();
        made.diary = &diary;
        bus.AddMessageEvent(code, &made, &Hearer::OnGold);
        return made;
    }
    std::string post(int gold) {
        MessageSender::Instance().UpdateGold(gold);
        return std::exchange(diary, "");
    }
};

} // namespace

TEST_F(MessageTest, NestedMessagesAreToldInFullWhileListenersLeaveJoinAndFail) {
    Hearer &a = hearer("a"), &b = hearer("b"), &c = hearer("c");
    a.then = [] { MessageSender::Instance().UpdateGold(2); };
    b.then = [&] {
        bus.RemoveMessageEvent(code, &b, &Hearer::OnGold);
        hearer("d");
        MessageSender::Instance().UpdateGold(3);
    };
    c.then = [] { throw std::logic_error("c fails"); };
    // A message keeps the listeners it started with: d joins during 2, so it hears 3 but not 2,
    // and b, removed during 2, still hears 1. The exception from c does not keep d from hearing 3.
    EXPECT_EQ(post(1), "a1 a2 b2 a3 c3 d3 c2 b1 c1 ") << "who left still hears what was being told";
    EXPECT_EQ(post(4), "a4 c4 d4 ");
}

TEST_F(MessageTest, TheDeadHearNothing) {
    Hearer &a = hearer("a"), &b = hearer("b");
    hearer("c");
    // Unlike a listener that was only removed, a destroyed one is skipped even in the message
    // being told.
    a.then = [&] { b.object().destroyNow(); };
    EXPECT_EQ(post(1), "a1 c1 ");
}

TEST_F(MessageTest, ARestartMayEmptyTheBusFromWithinAMessage) {
    Hearer& a = hearer("a");
    hearer("b");
    a.then = [&] { bus.RemoveAllEvent(); };
    EXPECT_EQ(post(1), "a1 b1 ");
    EXPECT_EQ(post(2), "");
}

TEST_F(MessageTest, TheLatestRegistrationEndsFirst) {
    Hearer& a = hearer("a");
    hearer("b");
    bus.AddMessageEvent(code, &a, &Hearer::OnGold);
    EXPECT_EQ(post(1), "a1 b1 a1 ");
    // Had the first registration gone instead, the next message would read "b2 a2 ".
    bus.RemoveMessageEvent(code, &a, &Hearer::OnGold);
    EXPECT_EQ(post(2), "a2 b2 ");
}

TEST_F(MessageTest, EveryCodeHasItsNumber) {
    EXPECT_EQ(int(eMESSAGE_CODE::GameModeChange), 3);
    EXPECT_EQ(int(eMESSAGE_CODE::OptionLanguageChange), 720897);
    EXPECT_EQ(int(eMESSAGE_CODE::_Max_), 1179660);
    EXPECT_EQ(Message::UpdateGold().GetCate(), eMESSAGE_CATE::Money);
}
