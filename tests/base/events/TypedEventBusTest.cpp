#include "base/events/TypedEventBus.h"

#include <gtest/gtest.h>

namespace
{
struct BusListener : Object
{
    std::string Heard;

    void OnNumber(int number) { Heard += "n" + std::to_string(number); }
};
}

TEST(TypedEventBusTest, DeliversByPriorityAndOneEventAfterTheOther)
{
    ExceptionLog::Clear();
    TypedEventBus bus;
    BusListener listener;
    bus.SubscribeTo<int>(&listener, &BusListener::OnNumber);
    bus.SubscribeTo<char>(&listener, [](BusListener& self, char letter) { self.Heard += letter; });
    const auto raiseAndFail = [&bus](BusListener& self)
    {
        self.Heard += bus.Raise('x') ? "at once" : "<";
        throw std::runtime_error("no");
    };
    bus.SubscribeTo<int>(&listener, raiseAndFail, 1);

    EXPECT_TRUE(bus.Raise(1));
    bus.UnsubscribeFrom<int>(&listener, &BusListener::OnNumber);
    bus.Raise(2);
    bus.Dispose();
    bus.Raise('y');
    EXPECT_EQ(listener.Heard, "<n1x<x");
    EXPECT_EQ(ExceptionLog::Entries().size(), 2u);
    ExceptionLog::Clear();
}
