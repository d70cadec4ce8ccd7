#include "game/play/wheel/CombineCharacterController.h"

#include "base/log/ExceptionLog.h"
#include "base/random/Picks.h"
#include "base/text/Letters.h"
#include "engine/input/PointerInput.h"
#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfo.h"
#include "game/play/judging/IWordJudge.h"
#include "game/play/judging/WordJudge.h"
#include "game/play/wheel/CombineCharacterPathDrawer.h"
#include "game/play/wheel/CombineCharacterTutorial.h"
#include "game/play/wheel/WaterRings.h"
#include "game/play/wheel/zones/CombineCharacterDataService.h"
#include "game/play/wheel/zones/CombineCharacterField.h"
#include "game/play/wheel/zones/CombineCharacterMath.h"
#include "game/play/wheel/zones/CombineCharacterTracker.h"
#include "game/play/wheel/zones/CombineCharacterZoneDrawer.h"
#include "game/play/wheel/zones/CombineCharacterZoneProcessor.h"
#include "game/play/word/SelectedWordController.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
// How far the letters reach. Where they are smaller, they stand further out: the finger needs the water between them.
constexpr float LettersRadius = 306;
// The letters appear one after another.
constexpr float AppearDelay = 0.1f;
constexpr float AppearInterval = 0.04f;
// Gives the player a moment to look at the level before the hand appears.
constexpr float GuideDelay = 0.4f;

// Whether both words follow the same path on the wheel, in either direction.
bool IsSamePath(const std::string& word, const std::string& other)
{
    if (word.empty() || other.empty())
        return false;
    const std::u32string letters = ToLetters(other);
    return word == other || word == FromLetters(std::u32string(letters.rbegin(), letters.rend()));
}
}

CombineCharacterController& CombineCharacterController::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("Wheel", place);
    // Added first, so that it is updated first: the letters that a finger has just reached belong to the word that the
    // wheel then judges.
    auto& field = node.Add<CombineCharacterField>();
    auto& wheel = node.Add<CombineCharacterController>();
    wheel._field = field;
    // A word that had to wait is judged even if the next finger is down already.
    field.OnPointerUpEvent.Add(&wheel, &CombineCharacterController::SelectWord);
    wheel._water = AddImage(node, Place::Center({692, 700}, {0, -4}), "scenes/pool");
    wheel._rings = WaterRings::Build(node);
    wheel._guidingPath = CombineCharacterPathDrawerTutorial::Build(node);
    wheel._path = CombineCharacterPathDrawer::Build(node);
    wheel._circle = node.AddNode("Letters", Place::Center({}));
    wheel._guidingHand = CombineCharacterTutorial::Build(node);
    wheel._zoneDrawer = CombineCharacterZoneDrawer::Build(node);
    return wheel;
}

void CombineCharacterController::Construct(LevelEvents& events)
{
    _zones->OnCharacterEnter.Add(this, &CombineCharacterController::OnCharacterEnter);
    events.OnLevelStart.Add(this, [](CombineCharacterController& self, LevelInfo* level) { self.Setup(*level); });
    events.OnWordJudged.Add(this, &CombineCharacterController::OnWordJudged);
    events.OnLevelClear.Add(this, &CombineCharacterController::OnLevelClear);
    events.OnLevelComplete.Add(_tracker.Get(), &CombineCharacterTracker::TrackData);
}

void CombineCharacterController::Setup(LevelInfo& level)
{
    OnBack();
    Tweens::Kill(this);
    _level = level;
    const bool isDive = level.IsCrossword();
    _water->SetPicture(isDive ? "scenes/pool-deep" : "scenes/pool");
    _path->SetDiveLook(isDive);
    PlaceLetters(level.Characters);
    for (size_t i = 0; i < _boardCharacter.size(); ++i)
        _boardCharacter[i]->PlayAppearAnimation(AppearDelay + AppearInterval * float(i));
    _field->IgnorePendingSwipe();
    _tracker->ResetData();
    _tracker->CacheWords(level.Words);
    _tracker->CachePatternSize(int(_boardCharacter.size()));
    _isInteractable = true;

    _lastHintWord.clear();
    StopGuiding();
    Sequence()
        .AppendInterval(GuideDelay)
        .AppendCallback(this, &CombineCharacterController::GuideToNextWord)
        .SetTag(this);
}

void CombineCharacterController::PlaceLetters(const std::u32string& characters)
{
    for (const auto& letter : std::exchange(_boardCharacter, {}))
        _pool->ReturnToPool(*letter);
    const CombineCharacterData& data = _data->GetCombineCharacterData(int(characters.size()));
    const float diameter = 2 * (LettersRadius - data.BaseLetterRadius);
    _circle->SetSize({diameter, diameter});
    for (const char32_t character : characters)
    {
        auto& letter = _pool->GetFromPool<BoardCharacterController>(*_circle);
        _boardCharacter.push_back(letter);
        letter.Setup(FromLetters({&character, 1}), 2 * data.BaseLetterRadius);
    }
    std::vector<Vec2> places;
    for (size_t i = 0; i < _boardCharacter.size(); ++i)
    {
        places.push_back(PlaceOf(i));
        _boardCharacter[i]->GetNode().SetPosition(places.back());
    }
    _zones->OnCharactersSetup(_boardCharacter);
    if (_data->IsDebugEnabled)
        _zoneDrawer->Show(data, places);
    else
        _zoneDrawer->Hide();
}

void CombineCharacterController::OnUpdate(float)
{
    if (!_pointer->IsFingerDown())
        SelectWord();
    if (_usedCharacters.empty())
        return;
    std::vector<Vec2> path;
    for (const auto& letter : _usedCharacters)
        path.push_back(letter->GetNode().WorldPosition());
    const Vec2 end = IsInputIntercepted ? path.back() : _pointer->Position();
    _path->UpdatePath(std::move(path), end);
}

void CombineCharacterController::OnCharacterEnter(BoardCharacterController* letter)
{
    if (_isInteractable)
        UseCharacter(*letter);
}

void CombineCharacterController::UseCharacter(BoardCharacterController& letter)
{
    const size_t count = _usedCharacters.size();
    if (std::find(_usedCharacters.begin(), _usedCharacters.end(), &letter) == _usedCharacters.end())
        AddUsedCharacter(letter);
    else if (count >= 2 && _usedCharacters[count - 2] == &letter)
        CancelLastCharacter();
}

void CombineCharacterController::AddUsedCharacter(BoardCharacterController& letter)
{
    _guidingHand->HideTutorial();
    letter.PlaySelectAnimation();
    _rings->Spread(letter.GetNode().WorldPosition(), letter.GetNode().Size().X);
    _usedCharacters.push_back(letter);
    _word->ClearWordController();
    _word->AppendCharacter(letter.Character());
    if (_sounds)
        _sounds->GetArrayAudioPlayer(ArrayAudioPlayerName::SelectCharacter)
            .PlaySoundByIndex(int(_usedCharacters.size()) - 1);
    OnCharacterUse();
}

void CombineCharacterController::CancelLastCharacter()
{
    _usedCharacters.back()->PlayUnselectAnimation(LetterState::Letter);
    _usedCharacters.pop_back();
    _word->ReleaseLastCharacter();
    OnCharacterCancel();
}

void CombineCharacterController::SelectWord()
{
    if (IsInputIntercepted || _usedCharacters.empty())
        return;
    const std::string word = _word->GetWord();
    SelectWordResult result = SelectWordResult::None;
    Guarded("OnWordSelected", [&] { result = _judge->OnWordSelected(*_word, false); });
    ClearPath(result);
    // Normally the judge has already taken the tiles. After an error they must go too, or the next word would start
    // with them.
    _word->ClearTiles();
    ReportWord(result, word);
    GuideToNextWord();
}

void CombineCharacterController::ReportWord(SelectWordResult result, const std::string& word)
{
    if (result == SelectWordResult::Found)
        _tracker->CacheCorrectWord(CorrectWordAnalyticsType::Correct);
    else if (result == SelectWordResult::ExtraWord)
        _tracker->CacheCorrectWord(CorrectWordAnalyticsType::Bonus);
    else if (result == SelectWordResult::NotFound)
    {
        const bool isShort = CountCharacters(word) < MinExtraWordLength;
        _tracker->CacheWrongWord(isShort ? WrongWordAnalyticsType::LowLetter : WrongWordAnalyticsType::Wrong);
        _tracker->CacheIncorrectLetterWord(word);
    }
}

void CombineCharacterController::ClearPath(SelectWordResult result)
{
    for (const auto& letter : std::exchange(_usedCharacters, {}))
        letter->PlayUnselectAnimation(StateOf(result));
    _path->ClearPath();
}

void CombineCharacterController::OnBack()
{
    _word->ClearWordController();
    _word->ClearTiles();
    ClearPath(SelectWordResult::None);
}

Vec2 CombineCharacterController::PlaceOf(size_t index) const
{
    return CombineCharacterMath::GetCircularPosition(int(index), int(_boardCharacter.size()), _circle->Size().Y / 2);
}

void CombineCharacterController::ShuffleCharacters()
{
    if (!std::exchange(_isInteractable, false))
        return;
    StopGuiding();
    OnBack();
    _analytics->TrackHintShuffleUse(_level->TotalLevelId);
    Sequence sequence;
    for (const auto& letter : _boardCharacter)
        sequence.Join(Tween::Move(letter, {}, BoardCharacterConfig::ShuffleDuration).SetEase(Ease::InQuad));
    sequence.SetTag(this).OnComplete(this, &CombineCharacterController::MixLetters);
}

void CombineCharacterController::MixLetters()
{
    if (_sounds)
        _sounds->PlaySound(AudioName::Shuffle);
    ShuffleNonAlloc(_boardCharacter, *_random);
    Sequence sequence;
    for (size_t i = 0; i < _boardCharacter.size(); ++i)
        sequence.Join(
            Tween::Move(_boardCharacter[i], PlaceOf(i), BoardCharacterConfig::ShuffleDuration).SetEase(Ease::OutBack));
    sequence.SetTag(this).OnComplete(this, &CombineCharacterController::OnShuffled);
}

void CombineCharacterController::OnShuffled()
{
    _isInteractable = true;
    _zones->OnCharactersSetup(_boardCharacter);
    GuideToNextWord();
    if (_level->IsTutorialLevel())
        OnCharactersShuffle(_boardCharacter);
    // The finger may already be waiting on a letter, which counts now.
    _zones->EnterAgain();
}

// Moves the hand on when the word that it shows was completed without a swipe. After a swipe, SelectWord does that.
void CombineCharacterController::OnWordJudged()
{
    if (_level && _isInteractable && _usedCharacters.empty())
        GuideToNextWord();
}

void CombineCharacterController::GuideToNextWord()
{
    const auto& words = _level->WordInfos();
    const auto next = std::find_if(words.begin(), words.end(), [](const auto& word) { return !word->IsGuessed; });
    if (!_level->IsTutorialLevel() || next == words.end())
        return StopGuiding();
    const std::string& word = (*next)->Word;
    if (_usedCharacters.empty())
        ShowTutorial(word);
    ShowTutorialDottedPath(word, 0);
}

// Stops the hand, even one that has yet to appear. It would keep moving behind the main menu.
void CombineCharacterController::OnLevelClear()
{
    Tweens::Kill(this);
    StopGuiding();
}

void CombineCharacterController::StopGuiding()
{
    HideTutorial();
    HideTutorialDottedPath();
}

void CombineCharacterController::ShowTutorial(const std::string& hintWord)
{
    hintWord.empty() ? HideTutorial() : _guidingHand->ShowTutorial(GetTutorialPath(hintWord));
}

void CombineCharacterController::HideTutorial()
{
    _guidingHand->HideTutorial();
}

Sequence CombineCharacterController::ShowTutorialDottedPath(const std::string& hintWord, float delay)
{
    const bool isSame = IsSamePath(hintWord, std::exchange(_lastHintWord, hintWord));
    return _guidingPath->ShowPath(GetTutorialPath(hintWord), isSame).SetDelay(delay);
}

Sequence CombineCharacterController::HideTutorialDottedPath()
{
    return _guidingPath->HidePath();
}

std::vector<Vec2> CombineCharacterController::GetTutorialPath(std::string_view word) const
{
    std::vector<Vec2> path;
    std::vector<const BoardCharacterController*> used;
    for (const char32_t character : ToLetters(word))
        for (const auto& letter : _boardCharacter)
            if (EqualIgnoringCase(letter->Character(), FromLetters({&character, 1})) &&
                std::find(used.begin(), used.end(), letter.Get()) == used.end())
            {
                used.push_back(letter.Get());
                path.push_back(letter->GetNode().WorldPosition());
                break;
            }
    return path;
}
