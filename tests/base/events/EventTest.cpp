#include "base/events/Event.h"

#include <gtest/gtest.h>

#include <string>

namespace
{
Event<int> changed;
std::string journal;

class Listener : public Object
{
public:
    explicit Listener(std::string name) : _name(std::move(name)) {}

    void Note(int value) { journal += _name + std::to_string(value) + " "; }
    void NoteOnly() { journal += _name + " "; }
    void Fail() { throw std::runtime_error("expected"); }
    // Removes itself, adds another listener and raises the event again.
    void Change(int value)
    {
        changed.Remove(this, &Listener::Change);
        changed.Add(this, &Listener::Note);
        if (value > 0)
            changed(value - 1);
    }

private:
    std::string _name;
};

class EventTest : public testing::Test
{
protected:
    void SetUp() override
    {
        changed.Clear();
        journal.clear();
    }

    std::string Raise(int value)
    {
        changed(value);
        return std::exchange(journal, "");
    }

    Listener _a{"a"};
    Listener _b{"b"};
};
}

TEST_F(EventTest, CallsItsListenersInTheirOrder)
{
    changed.Add(&_b, &Listener::NoteOnly);
    changed.Add(&_a, &Listener::Note);
    changed.Add(&_a, &Listener::Fail);
    changed.Add(&_a, &Listener::Note);
    EXPECT_EQ(Raise(1), "b a1 a1 ");
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
    ExceptionLog::Clear();
    changed.Remove(&_a, &Listener::Fail);
    changed.Remove(&_a, &Listener::Note);
    changed.Remove(&_b, &Listener::Note);
    EXPECT_EQ(Raise(2), "b a2 ");
}

TEST_F(EventTest, AChangeDuringARaiseCountsFromTheNextOne)
{
    changed.Add(&_a, &Listener::Change);
    changed.Add(&_b, &Listener::Note);
    // The inner raise ends first, and already calls the new list of listeners.
    EXPECT_EQ(Raise(1), "b0 a0 b1 ");
    EXPECT_EQ(Raise(2), "b2 a2 ");
}

TEST_F(EventTest, SkipsWhoeverHasGone)
{
    auto gone = std::make_unique<Listener>("gone");
    changed.Add(&_a, [&](Listener&) { gone.reset(); });
    changed.Add(gone.get(), &Listener::Note);
    changed.Add(&_b, &Listener::Note);
    EXPECT_EQ(Raise(1), "b1 ");
}

TEST_F(EventTest, WhoeverHasGoneMayStillLeave)
{
    changed.Add(&_a, &Listener::Note);
    changed.Add(&_b, &Listener::Note);
    _a.Retire();
    changed.Remove(&_a, &Listener::Note);
    EXPECT_EQ(Raise(1), "b1 ");
}

TEST_F(EventTest, ListenersThatComeWhileAllAreTakenSurvive)
{
    changed.Add(&_a, [this](Listener&) { changed.Add(&_b, &Listener::Note); });
    for (const auto& listener : changed.TakeAll())
        listener(1);
    EXPECT_EQ(Raise(2), "b2 ");
}
