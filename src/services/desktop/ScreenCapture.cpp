#include "services/desktop/ScreenCapture.h"

#include "base/errors/Errors.h"
#include "engine/app/GameWindow.h"

void WindowCapture::SavePicture(const std::filesystem::path& file)
{
    Stage* stage = _app.CurrentStage();
    Stage* cover = _app.ForeignStage();
    if (!stage || !_window.GetScreen().Save(stage->Nodes, file, cover ? &cover->Nodes : nullptr))
        throw InvalidState("cannot write " + file.string());
}
