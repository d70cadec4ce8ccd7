#include "game/screens/menu/MenuWords.h"

#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizationUtils.h"

void AddMenuWords(JourneyWords& words)
{
    words.Add(
        "screen", [](GameRouterController& router)
        { return std::string(router.CurrentRouterElement() == RouterElementType::GameLevel ? "level" : "menu"); });
    // The name of its type, such as "Dive".
    words.Add("tab", [](JourneyPlayer& player, std::string type) { player.Tap("NavBar/" + type); });
    words.Add("coins", [](PlayerSettings& player) -> int { return player.CoinsCount; });
    words.Add("language", [](LocalizationUtils& texts, std::string code) { texts.SetLocaleName(code); });
    // The name of a sound that goes on, such as "MainThemeMusic".
    words.Add(
        "heard", [](SoundManager& sounds, std::string name) { return sounds.IsHeard(ParseEnum<AudioName>(name)); });
}
