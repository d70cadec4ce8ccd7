#pragma once

#include "base/objects/Object.h"
#include "game/hints/CharactersHintStrategy.h"

class HintController;

class IDailyLevelOnLevelProgressCompletedCommand
{
public:
    virtual ~IDailyLevelOnLevelProgressCompletedCommand() = default;
    // The third star is reached.
    virtual void OnProgressCompleted() = 0;
};

// With all stars won, the rest is made easy: a letter of every remaining word opens for free.
class DailyLevelOnProgressCompletedCommand : public Object, public IDailyLevelOnLevelProgressCompletedCommand
{
public:
    DailyLevelOnProgressCompletedCommand(const CharactersHintStrategy::Factory& factory, HintController& hints)
        : _factory(factory),
          _hints(hints)
    {
    }

    void OnProgressCompleted() override;

private:
    const CharactersHintStrategy::Factory& _factory;
    HintController& _hints;
};
