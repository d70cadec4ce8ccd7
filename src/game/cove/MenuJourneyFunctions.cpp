#include "game/cove/MenuJourneyFunctions.h"

#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/screens/navigation/NavBarTabs.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// The tip for a new tab goes away only when the tab is tapped. Afterwards the player returns to the cove.
void AddWayOutOfTabTips(JourneyFunctions& functions)
{
    const auto isAway = std::make_shared<bool>(false);
    functions.AddWayOut(
        [isAway](JourneyPlayer& player)
        {
            for (const NavBarTab& tab : NavBarTabs)
            {
                const std::string path = "NavBar/" + EnumName(tab.Type);
                if (!player.FindAll(path + "/TutorialCursor").empty() && player.TryTap(path))
                    return *isAway = true;
            }
            if (!*isAway)
                return false;
            // A dialog that opens on the new page may take the first tap.
            player.TryTap("NavBar/Main");
            *isAway =
                !player.FindAll("NavBar/Main").empty() &&
                !player.Services().Get<NavBarController>().IsCurrentActiveFrameEqualsTo(NavBarMenuElementType::Main);
            return *isAway;
        });
}
}

void AddMenuJourneyFunctions(JourneyFunctions& functions)
{
    AddWayOutOfTabTips(functions);
    functions.Add(
        "screen",
        [](JourneyPlayer& player) -> std::optional<std::string>
        {
            const auto* router = player.Services().TryGet<GameRouterController>();
            if (!router)
                return std::nullopt;
            return router->CurrentRouterElement() == RouterElementType::GameLevel ? "level" : "menu";
        });
    // Takes the name of the tab's type, such as "Dive".
    functions.Add("tab", [](JourneyPlayer& player, std::string type) { player.Tap("NavBar/" + type); });
    functions.Add("coins", [](PlayerSettings& player) -> int { return player.CoinsCount; });
    functions.Add("language", [](LocalizationUtils& texts, std::string code) { texts.SetLocaleName(code); });
    // Takes the name of a sound that keeps playing, such as "MainThemeMusic".
    functions.Add(
        "heard", [](SoundManager& sounds, std::string name) { return sounds.IsAudible(ParseEnum<AudioName>(name)); });
}
