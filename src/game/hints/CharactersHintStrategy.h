#pragma once

#include "game/hints/IHintStrategy.h"
#include "game/hints/selectors/HintSelectors.h"
#include "kit/sound/AudioName.h"

class SoundManager;
class UIElementsPool;

// A hint that finds its letters by itself: one selector chooses words, another one letters in them.
class CharactersHintStrategy : public IHintStrategy
{
public:
    class Factory : public Object
    {
    public:
        Factory(SoundManager& sounds, UIElementsPool& pool) : _sounds(sounds), _pool(pool) {}

        std::unique_ptr<CharactersHintStrategy> Create() const
        {
            return std::make_unique<CharactersHintStrategy>(_sounds, _pool);
        }

    private:
        SoundManager& _sounds;
        UIElementsPool& _pool;
    };

    CharactersHintStrategy(SoundManager& sounds, UIElementsPool& pool) : _sounds(sounds), _pool(pool) {}

    CharactersHintStrategy& WithWordSelector(std::unique_ptr<ICharacterHintWordsSelector> wordsSelector);
    CharactersHintStrategy& WithCharsSelector(std::unique_ptr<ICharacterHintCharsSelector> charsSelector);
    // The cost is a callback, because the published price can change.
    CharactersHintStrategy& WithParameters(std::function<int()> getCostCallback, bool isUnlocked);
    CharactersHintStrategy& WithTutorialMessage(Phrase tutorialMessage);
    CharactersHintStrategy& WithAudio(AudioName audioName);

    int Cost() const override { return _getCostCallback ? _getCostCallback() : -1; }
    bool IsUnlocked() const override { return _isUnlocked; }
    Phrase TutorialMessage() const override { return _tutorialMessage; }

    // The strategy may be destroyed as soon as this returns, even while its effects are still playing.
    void UseHint(const HintUseInfo& hintUseInfo, const Callback<HintUsedInfo>& onHintUsed) override;
    std::vector<HintAffectedCharacterInfo> GetCharactersForHint(
        const WordsListController& words, const LevelInfo& level) override;
    void Reset() override;

private:
    SoundManager& _sounds;
    UIElementsPool& _pool;
    std::unique_ptr<ICharacterHintWordsSelector> _wordsSelector;
    std::unique_ptr<ICharacterHintCharsSelector> _charsSelector;
    std::optional<AudioName> _audioName;
    Phrase _tutorialMessage;
    std::function<int()> _getCostCallback;
    bool _isUnlocked = false;
};
