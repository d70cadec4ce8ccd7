#include "app/journeys/PlayedDesktop.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"

void PlayedDesktop::Reset(const Json&)
{
    _opened.clear();
    _clipboard.clear();
}

void PlayedDesktop::BeforeStart(App& app)
{
    _app = &app;
    app.Services().BindInstance<PlayedDesktop, IOpener, IClipboard, IScreenCapture>(*this);
}

void PlayedDesktop::AddWords(JourneyWords& words)
{
    // All links that were handed to the opener since "start", oldest first.
    words.Add("opened", [this] { return _opened; });
    words.Add("clipboard", [this] { return _clipboard; });
}

void PlayedDesktop::SavePicture(const std::filesystem::path& file)
{
    _app->Services().Get<JourneyPlayer>().TakePicture(file);
}
