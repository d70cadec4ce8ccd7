#include "app/composition/Room.h"
#include "app/developer/capture/ScreenshotLocalizationSession.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "kit/texts/LocalizedText.h"

namespace
{
class PhraseKeyFinder : public ILocalizationKeyFinder
{
public:
    std::optional<std::string> TryGetLocalizationKey(const Label& text) const override
    {
        const auto* localized = text.GetNode().Find<LocalizedText>();
        if (!localized || !localized->GetPhrase().IsKey())
            return std::nullopt;
        return localized->GetPhrase().Text();
    }
};

void InstallCaptureForGame(Container& game)
{
    game.Bind<ScreenshotLocalizationSession>();
}

void AddCaptureJourneyFunctions(JourneyFunctions& functions)
{
    // Saves a picture with this name and returns the position of each text on it, by the text's key.
    functions.Add(
        "screenTexts",
        [picture = functions.All().at("picture")](
            JourneyPlayer& player, ScreenshotLocalizationSession& session, std::string name)
        {
            if (name.ends_with(".png"))
                name.resize(name.size() - 4);
            picture(player.Services(), {name + ".png"});
            const PhraseKeyFinder finder;
            const size_t index = session.CapturedScreenshots().size();
            // The game's own frames stop behind a foreign screen, so the task must wait for frames of the screen in
            // front.
            std::optional<FrameQueues::Use> frames(player.Game().FrontStage()->Services.Get<FrameQueues>());
            const Task<> capture =
                session.CalculateKeysForCapturedScreenshotAsync(player.Game().FrontStage()->Nodes, ".", name, &finder);
            frames.reset();
            for (int i = 0; i < 2 && !capture.IsEnded(); ++i)
                player.RunFrame();
            Json keys = Json::Object();
            for (const auto& [key, position] : session.CapturedScreenshots().at(index).LocalizationKeys)
                keys.Set(key, position);
            return keys;
        });
}
}

Room CaptureRoom()
{
    return {.InstallForGame = InstallCaptureForGame, .AddJourneyFunctions = AddCaptureJourneyFunctions};
}
