#pragma once

#include "game/hints/CharactersHintStrategy.h"
#include "game/hints/choosing/UserChooseHint.h"
#include "game/hints/HintGameplayParametersConfig.h"
#include "game/hints/usage/SwitchHintStrategyFactory.h"
#include "game/levels/unlocking/UnLockElementType.h"

class ControlPanel;
class GameElements;
class RemoteValues;

// Says what each usage does: which letters it opens, what it costs, how it sounds and how it is explained.
class HintStrategiesFactory : public Object, public IHintStrategiesFactory
{
public:
    HintStrategiesFactory(
        CharactersHintStrategy::Factory& characterHints, UserChooseHint::Factory& userChooseHints,
        const RemoteValues& config, const GameElements& elements, ControlPanel& panel, Random& random);

    HintGameplayParametersConfig GameplayParameters;

    StaticHintStrategies CreateStaticStrategies() override;
    SwitchHintStrategies CreateSwitchStrategies() override;

private:
    using Strategy = std::unique_ptr<IHintStrategy>;

    // With the price, sound and unlocking of the sea horse, the crab and the jellyfish.
    template <class Words, class Chars>
    Strategy Hint1(Words words, Chars chars, Phrase tutorial = {}) const;
    template <class Override>
    Strategy Hint2(Override choice, Phrase tutorial, const char* chooseTextKey) const;
    template <class Words, class Chars>
    Strategy Hint3(Words words, Chars chars, Phrase tutorial = {}) const;

    bool IsUnlocked(UnLockElementType element) const;

    CharactersHintStrategy::Factory& _characterHints;
    UserChooseHint::Factory& _userChooseHints;
    const RemoteValues& _config;
    const GameElements& _elements;
    ControlPanel& _panel;
    Random& _random;
};
