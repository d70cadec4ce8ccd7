#include "game/events/letters/LetterJourneyFunctions.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/events/letters/EventMechanicTutorial.h"
#include "game/play/board/WordsListController.h"

namespace
{
// The closed letters that carry an item, in the order of the board.
std::vector<WordCharacterController*> FindMarkedLetters(const WordsListController& board)
{
    std::vector<WordCharacterController*> letters;
    for (const auto& word : board.Words())
        for (WordCharacterController* letter : word->HiddenCharacters())
            if (letter->Info().EventMechanicType != EventMechanicType::None)
                letters.push_back(letter);
    return letters;
}
}

void AddLetterJourneyFunctions(JourneyFunctions& functions)
{
    // What lies on the closed letters: "StarWord", "Octopus" …
    functions.Add(
        "marks",
        [](WordsListController& board)
        {
            std::vector<std::string> names;
            for (const WordCharacterController* letter : FindMarkedLetters(board))
                names.push_back(EnumName(letter->Info().EventMechanicType));
            return names;
        });
    // The places of the items on closed letters: the word, and its row and letter counted from 1.
    functions.Add(
        "markPlaces",
        [](WordsListController& board)
        {
            Json places = Json::Array();
            for (const WordCharacterController* letter : FindMarkedLetters(board))
            {
                Json place = Json::Object();
                place.Set("word", board.Words()[size_t(letter->Index().Word)]->GetWord());
                place.Set("row", letter->Index().Word + 1);
                place.Set("letter", letter->Index().Letter + 1);
                places.Add(std::move(place));
            }
            return places;
        });

    functions.AddWayOut([](JourneyPlayer& player, EventMechanicTutorial& tutorial)
                        { return tutorial.IsShown() && (player.TryTap("BlackScreen"), true); });
}
