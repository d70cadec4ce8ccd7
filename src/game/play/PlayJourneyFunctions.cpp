#include "game/play/PlayJourneyFunctions.h"

#include "base/text/Letters.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/hints/HintJourneyFunctions.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/play/board/WordController.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"
#include "game/play/wheel/CombineCharacterController.h"
#include "game/screens/router/GameRouterController.h"

#include <algorithm>

namespace
{
LevelInfo& RunningLevel(const GameLevelController& levels)
{
    if (!levels.Level())
        throw InvalidState("no level is played");
    return *levels.Level();
}

bool CanBeFormed(std::u32string word, std::u32string letters)
{
    std::sort(word.begin(), word.end());
    std::sort(letters.begin(), letters.end());
    return std::includes(letters.begin(), letters.end(), word.begin(), word.end());
}

void WaitUntilTouchable(JourneyPlayer& player, const std::string& purpose)
{
    const InputController& input = player.Services().Get<InputController>();
    for (int frames = 0; input.IsLocked(); ++frames)
    {
        if (frames == 10 * JourneyPlayer::FramesPerSecond)
            throw InvalidState("no " + purpose + ": touches are blocked by " + input.DescribeLockers().front());
        player.RunFrame();
    }
}

// Waits until the wheel accepts touches, and returns the finger's path along the word.
std::vector<Vec2> FindSwipePath(JourneyPlayer& player, const CombineCharacterController& wheel, const std::string& word)
{
    WaitUntilTouchable(player, "swipe of " + word);
    std::vector<Vec2> path = wheel.GetTutorialPath(word);
    if (path.empty() || path.size() != CountCharacters(word))
        throw ArgumentError("the wheel does not have the letters of " + word);
    return path;
}

void Swipe(JourneyPlayer& player, const CombineCharacterController& wheel, const std::string& word)
{
    player.Drag(FindSwipePath(player, wheel, word));
}

// Helpers with a tutorial are used first. A word completes itself once helpers, crossings or free letters have opened
// all its letters.
void Solve(JourneyPlayer& player, const CombineCharacterController& wheel, const GameLevelController& levels)
{
    constexpr int MaxTutorialSteps = 600;
    const auto targets = RunningLevel(levels).WordInfos();
    for (const auto& target : targets)
    {
        for (int steps = 0; !target->IsGuessed && steps < MaxTutorialSteps; ++steps)
        {
            WaitUntilTouchable(player, "swipe of " + target->Word);
            if (target->HasHiddenCharacter() && !AdvanceHintTutorial(player))
                break;
            player.RunFrame();
        }
        if (!target->IsGuessed)
            Swipe(player, wheel, target->Word);
    }
}
}

void AddPlayJourneyFunctions(JourneyFunctions& functions)
{
    // Opens the player's current main level, unless a level is being played already.
    functions.Add(
        "play",
        [](JourneyPlayer& player, GameRouterController& router, GameLevelController& levels)
        {
            if (!levels.IsPlaying())
                router.SwitchView(RouterElementType::GameLevel, {&levels, &GameLevelController::StartMainGame});
            player.Run(1);
        });
    // Drags across the letters of the word.
    functions.Add(
        "swipe",
        [](JourneyPlayer& player, CombineCharacterController& wheel, std::string word) { Swipe(player, wheel, word); });
    // Like swipe, but the finger then moves towards the middle of the wheel and stays down until it is released.
    functions.Add(
        "hold",
        [](JourneyPlayer& player, CombineCharacterController& wheel, std::string word)
        {
            std::vector<Vec2> path = FindSwipePath(player, wheel, word);
            path.push_back(Lerp(path.back(), wheel.GetNode().WorldCenter(), 0.7f));
            player.Hold(path);
        });
    // Finds the rest of the words.
    functions.Add(
        "solve", [](JourneyPlayer& player, CombineCharacterController& wheel, GameLevelController& levels)
        { Solve(player, wheel, levels); });
    // The number of the level as the player sees it, or nil during the splash screen.
    functions.Add(
        "level",
        [](JourneyPlayer& player)
        {
            auto* levels = player.Services().TryGet<GameLevelController>();
            return levels ? std::optional(RunningLevel(*levels).TotalLevelId + 1) : std::nullopt;
        });
    functions.Add("letters", [](GameLevelController& levels) { return FromLetters(RunningLevel(levels).Characters); });
    // The words that are still to be found.
    functions.Add(
        "words",
        [](GameLevelController& levels)
        {
            std::vector<std::string> left;
            for (const auto& word : RunningLevel(levels).WordInfos())
                if (!word->IsGuessed)
                    left.push_back(word->Word);
            return left;
        });
    // A word that would count as an extra one now.
    functions.Add(
        "extra",
        [](GameLevelController& levels, CommonLevelsDatabase& database) -> std::optional<std::string>
        {
            const LevelInfo& level = RunningLevel(levels);
            for (const std::string& word : database.GetAllWords())
                if (CanBeFormed(ToLetters(word), level.Characters) &&
                    JudgeWord(level, word).Result == SelectWordResult::ExtraWord)
                    return word;
            return {};
        });
    // All letters of the wheel in an order that would count as wrong now.
    functions.Add(
        "wrong",
        [](GameLevelController& levels)
        {
            const LevelInfo& level = RunningLevel(levels);
            std::u32string letters = level.Characters;
            while (JudgeWord(level, FromLetters(letters)).Result != SelectWordResult::NotFound)
                std::ranges::next_permutation(letters);
            return FromLetters(letters);
        });
}
