#pragma once

#include "base/tasks/Task.h"
#include "game/hints/choosing/UserChooseHintOverrides.h"
#include "game/hints/IHintStrategy.h"

class BlackScreen;
class LevelEvents;
class OpenCharacterChooseScreenView;
class PoolableInputHandler;
class ScreensPool;
class SoundManager;
class UIElementsPool;
class WordCharacterController;

// A hint that opens what the player taps: everything but the board is dimmed until then.
class UserChooseHint : public Object, public IHintStrategy
{
public:
    class Factory : public Object
    {
    public:
        Factory(
            LevelEvents& events, BlackScreen& blackScreen, UIElementsPool& pool, ScreensPool& screens,
            SoundManager& sounds)
            : _events(events),
              _blackScreen(blackScreen),
              _pool(pool),
              _screens(screens),
              _sounds(sounds)
        {
        }

        std::unique_ptr<UserChooseHint> Create() const
        {
            return std::make_unique<UserChooseHint>(_events, _blackScreen, _pool, _screens, _sounds);
        }

    private:
        LevelEvents& _events;
        BlackScreen& _blackScreen;
        UIElementsPool& _pool;
        ScreensPool& _screens;
        SoundManager& _sounds;
    };

    UserChooseHint(
        LevelEvents& events, BlackScreen& blackScreen, UIElementsPool& pool, ScreensPool& screens,
        SoundManager& sounds);

    // The node on which the choose screen opens.
    UserChooseHint& SetupScreenTransform(Node& additionalScreenTransform);
    UserChooseHint& WithParameters(int cost, bool isUnlocked);
    UserChooseHint& WithChooseStrategy(std::unique_ptr<IUserChooseHintApplyOverride> userChooseHintApplyOverride);
    UserChooseHint& WithTutorialMessage(Phrase tutorialMessage);
    UserChooseHint& WithMessageTextLocalizationKey(std::string key);

    int Cost() const override { return _cost; }
    bool IsUnlocked() const override { return _isUnlocked; }
    Phrase TutorialMessage() const override { return _tutorialMessage; }

    void UseHint(const HintUseInfo& hintUseInfo, const Callback<HintUsedInfo>& onHintUsed) override;
    bool IsChoosing() const override { return bool(_chooseScreen); }
    // Always empty, because the player has yet to tap a letter.
    std::vector<HintAffectedCharacterInfo> GetCharactersForHint(const WordsListController&, const LevelInfo&) override
    {
        return {};
    }
    void Reset() override {}

    void OnCharacterClick(const WordCharacterController& slot);

private:
    void ShowChooseScreen();
    Task<> PlaceTutorialCursor();
    void CancelChooseScreen();
    // Does nothing in a tutorial or after a video: the hint then waits until a letter is tapped.
    void HideChooseScreen();
    void ResetChooseScreen();

    BlackScreen& _blackScreen;
    UIElementsPool& _pool;
    ScreensPool& _screens;
    SoundManager& _sounds;

    Ref<Node> _additionalScreenTransform;
    std::unique_ptr<IUserChooseHintApplyOverride> _userChooseHintApplyOverride;
    Phrase _tutorialMessage;
    std::string _messageTextKey;
    int _cost = 0;
    bool _isUnlocked = false;

    HintUseInfo _hintUseInfo;
    Callback<HintUsedInfo> _onHintUsed;
    Ref<OpenCharacterChooseScreenView> _chooseScreen;
    std::vector<Ref<PoolableInputHandler>> _inputHandlers;
};
