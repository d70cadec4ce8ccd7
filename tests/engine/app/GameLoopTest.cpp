#include "engine/app/GameLoop.h"
#include "base/files/TemporaryFolder.h"
#include "engine/resources/ResourceFolder.h"

#include <cstdlib>
#include <gtest/gtest.h>
#include <SDL2/SDL.h>

TEST(GameLoopTest, AMinimisedGameLetsScreenAndSoundCardRest)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    const TemporaryFolder folder;
    App app{{.Clock = std::make_unique<ManualClock>(), .DataFolder = folder.Path(), .Resources = ResourceFolder()}};
    GameWindow window(app, Window::Kind::Offscreen);
    GameLoop loop(app, window, 60);
    app.Services().Get<Audio>().Open();
    constexpr SDL_AudioDeviceID firstDevice = 2;
    for (const bool isMinimised : {true, false})
    {
        SDL_Event event{.type = SDL_WINDOWEVENT};
        event.window.event = isMinimised ? SDL_WINDOWEVENT_MINIMIZED : SDL_WINDOWEVENT_RESTORED;
        SDL_PushEvent(&event);
        loop.RunFrame();
        EXPECT_EQ(SDL_IsScreenSaverEnabled(), isMinimised);
        EXPECT_EQ(SDL_GetAudioDeviceStatus(firstDevice), isMinimised ? SDL_AUDIO_STOPPED : SDL_AUDIO_PLAYING);
    }
}
