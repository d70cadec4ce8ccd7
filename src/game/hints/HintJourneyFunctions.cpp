#include "game/hints/HintJourneyFunctions.h"

#include "base/text/Letters.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/hints/effects/HintAnimationTypeState.h"
#include "game/hints/HintButtonView.h"
#include "game/hints/HintController.h"
#include "game/play/board/WordController.h"
#include "game/play/board/WordsListController.h"

namespace
{
const WordController& RowOfWord(const WordsListController& board, const std::string& word)
{
    for (const auto& row : board.Words())
        if (EqualIgnoringCase(row->GetWord(), word))
            return *row;
    throw ArgumentError(word + " is not on the board");
}

void TapSlot(JourneyPlayer& player, const WordCharacterController& slot)
{
    player.Drag({slot.GetNode().WorldCenter()});
}
}

bool AdvanceHintTutorial(JourneyPlayer& player)
{
    for (const auto& button : player.Services().Get<HintController>().HintButtons())
        if (button->IsTutorialHint())
        {
            player.TryTap(button->Content().Name());
            return true;
        }
    if (!player.FindAll("StarfishCounter/TutorialCursor").empty())
    {
        player.TryTap("StarfishCounter");
        return true;
    }
    if (player.FindAll("ChooseScreen").empty())
        return false;
    if (player.TryTap("ChooseScreen/CancelButton"))
        return true;
    if (const auto left = player.Services().Get<WordsListController>().UnGuessedWords(); !left.empty())
        TapSlot(player, *left.front()->HiddenCharacters().front());
    return true;
}

void AddHintJourneyFunctions(JourneyFunctions& functions)
{
    // The word as the board has it: "s__l".
    functions.Add(
        "shown",
        [](WordsListController& board, std::string word)
        {
            std::string text;
            for (const auto& slot : RowOfWord(board, word).Characters())
                text += slot->IsCharacterOpen() ? slot->Character() : "_";
            return text;
        });
    // Taps the slot of a letter, counted from 1.
    functions.Add(
        "pick", [](JourneyPlayer& player, WordsListController& board, std::string word, int letter)
        { TapSlot(player, *RowOfWord(board, word).Characters().at(size_t(letter - 1))); });
    // How hints come to their letters: "Missile", "Bubble" or "None".
    functions.Add(
        "hintAnimation", [](HintAnimationTypeState& state, std::string name)
        { state.HintAnimationType = ParseEnum<HintAnimationType>(name); });
    functions.AddWayOut([](JourneyPlayer& player) { return AdvanceHintTutorial(player); });
}
