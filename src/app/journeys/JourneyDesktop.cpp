#include "app/journeys/JourneyDesktop.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"

void JourneyDesktop::Reset(const Json&)
{
    _opened.clear();
    _clipboard.clear();
}

void JourneyDesktop::BeforeStart(App& app)
{
    _app = &app;
    app.Services().BindInstance<JourneyDesktop, IOpener, IClipboard, IScreenCapture>(*this);
}

void JourneyDesktop::AddWords(JourneyWords& words)
{
    // All links that were handed to the opener since "start", oldest first.
    words.Add("opened", [this] { return _opened; });
    words.Add("clipboard", [this] { return _clipboard; });
}

void JourneyDesktop::SavePicture(const std::filesystem::path& file)
{
    _app->Services().Get<JourneyPlayer>().TakePicture(file);
}
