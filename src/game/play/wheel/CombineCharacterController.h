#pragma once

#include "engine/tweens/Sequence.h"
#include "game/play/judging/IWordController.h"
#include "game/play/wheel/BoardCharacterController.h"
#include "game/screens/router/RouterObjectsManager.h"

#include <string_view>
#include <vector>

class AppAnalytics;
class CombineCharacterDataService;
class CombineCharacterField;
class CombineCharacterPathDrawer;
class CombineCharacterPathDrawerTutorial;
class CombineCharacterTracker;
class CombineCharacterTutorial;
class CombineCharacterZoneDrawer;
class CombineCharacterZoneProcessor;
class IWordJudge;
class LevelEvents;
class LevelInfo;
class PointerInput;
class Random;
class SelectedWordController;
class SoundManager;
class WaterRings;

// The wheel: the finger chains letters, and when it is lifted, the word is judged. Entering the letter before the last
// one takes the last one back.
class CombineCharacterController : public Component, public IRouterBackListener
{
public:
    using Letters = std::vector<Ref<BoardCharacterController>>;

    static CombineCharacterController& Build(Node& parent, const Place& place);
    void Construct(LevelEvents& events);

    // A letter has joined the chain, or was taken back.
    Event<> OnCharacterUse;
    Event<> OnCharacterCancel;
    // Raised only in tutorial levels, with the letters in their new order.
    Event<Letters> OnCharactersShuffle;

    // Lays out the letters of a level; it happens by itself when the level starts.
    void Setup(LevelInfo& level);

    // All letters of the wheel, clockwise from the top.
    const Letters& BoardCharacter() const { return _boardCharacter; }
    // The chain, in the order in which it was chosen.
    const Letters& UsedCharacters() const { return _usedCharacters; }
    // Adds the letter to the chain or, if it is the last but one, takes the last letter back.
    void UseCharacter(BoardCharacterController& letter);
    // False while the letters are being shuffled.
    bool IsInteractable() const { return _isInteractable; }
    // Set it while code chooses the letters: without a finger on the screen the chain would be judged at once.
    bool IsInputIntercepted = false;

    void ShuffleCharacters();

    // The world positions of a word's letters. Letters that the wheel does not have are left out.
    std::vector<Vec2> GetTutorialPath(std::string_view word) const;
    // Lets the hand trace a word; an empty word hides it.
    void ShowTutorial(const std::string& hintWord);
    void HideTutorial();
    Sequence ShowTutorialDottedPath(const std::string& hintWord, float delay);
    Sequence HideTutorialDottedPath();

    void OnUpdate(float seconds) override;
    void OnBack() override;

private:
    void OnCharacterEnter(BoardCharacterController* letter);
    void AddUsedCharacter(BoardCharacterController& letter);
    void CancelLastCharacter();
    void SelectWord();
    void ReportWord(SelectWordResult result, const std::string& word);
    void ClearPath(SelectWordResult result);

    void PlaceLetters(const std::u32string& characters);
    Vec2 PlaceOf(size_t index) const;
    void MixLetters();
    void OnShuffled();
    // These guide the player through the words of tutorial levels.
    void OnWordJudged();
    void GuideToNextWord();
    void OnLevelClear();
    void StopGuiding();

    Service<PointerInput> _pointer;
    Service<GameEntitiesPool> _pool;
    Service<CombineCharacterDataService> _data;
    Service<CombineCharacterZoneProcessor> _zones;
    Service<CombineCharacterTracker> _tracker;
    Service<SelectedWordController> _word;
    Service<IWordJudge> _judge;
    Service<AppAnalytics> _analytics;
    Service<Random> _random;
    OptionalService<SoundManager> _sounds;

    Ref<Image> _water;
    Ref<WaterRings> _rings;
    Ref<CombineCharacterField> _field;
    Ref<CombineCharacterPathDrawerTutorial> _guidingPath;
    Ref<CombineCharacterPathDrawer> _path;
    Ref<Node> _circle;
    Ref<CombineCharacterTutorial> _guidingHand;
    Ref<CombineCharacterZoneDrawer> _zoneDrawer;

    Ref<LevelInfo> _level;
    Letters _boardCharacter;
    Letters _usedCharacters;
    bool _isInteractable = false;
    std::string _lastHintWord;
};
