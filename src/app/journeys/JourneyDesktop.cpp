#include "app/journeys/JourneyDesktop.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"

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

void JourneyDesktop::AddJourneyFunctions(JourneyFunctions& functions)
{
    // All links that were handed to the opener since "start", oldest first.
    functions.Add("opened", [this] { return _opened; });
    functions.Add("clipboard", [this] { return _clipboard; });
}

void JourneyDesktop::SavePicture(const std::filesystem::path& file)
{
    _app->Services().Get<JourneyPlayer>().TakePicture(file);
}
