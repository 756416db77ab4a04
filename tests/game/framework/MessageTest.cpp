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
    ~MessageTest() override { bus.object().destroyNow(); }
};

} // namespace

TEST_F(MessageTest, NestedMessagesAreToldInFullBeforeTheNextListenerHears) {
    Hearer& a = hearer("a");
    hearer("b");
    a.then = [&] { MessageSender::Instance().UpdateGold(2); };
    EXPECT_EQ(post(1), "a1 a2 b2 b1 ");
}

TEST_F(MessageTest, ListenersJoinLeaveAndDieWhileAMessageIsTold) {
    Hearer &a = hearer("a"), &b = hearer("b"), &c = hearer("c");
    a.then = [&] {
        bus.RemoveMessageEvent(code, &b, &Hearer::OnGold);
        bus.RemoveMessageEvent(code, &b, &Hearer::OnGold);
        c.object().destroyNow();
        hearer("d");
    };
    EXPECT_EQ(post(1), "a1 b1 ") << "who left is told this once, who died is not";
    EXPECT_EQ(post(2), "a2 d2 ");
    bus.RemoveAllEvent();
    EXPECT_EQ(post(3), "");
}

TEST_F(MessageTest, EveryCodeHasItsNumber) {
    EXPECT_EQ(int(eMESSAGE_CODE::GameModeChange), 3);
    EXPECT_EQ(int(eMESSAGE_CODE::OptionLanguageChange), 720897);
    EXPECT_EQ(int(eMESSAGE_CODE::_Max_), 1179660);
    EXPECT_EQ(Message::UpdateGold().GetCate(), eMESSAGE_CATE::Money);
}
