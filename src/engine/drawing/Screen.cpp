#include "engine/drawing/Screen.h"

void Screen::Draw(Scene& scene, Scene* cover)
{
    _hasNewPicture |= _painter.Draw(scene, _canvas, cover);
}

void Screen::Present()
{
    if (_hasNewPicture)
        _window.Present();
    _hasNewPicture = false;
}

bool Screen::Save(Scene& scene, const std::filesystem::path& file, Scene* cover)
{
    // The last picture may be gone once it was presented, so it is drawn again.
    Refresh();
    Draw(scene, cover);
    return _canvas.Save(file);
}

void Screen::Restore()
{
    _canvas.HandleDeviceLoss();
    _painter.HandleDeviceLoss();
}
