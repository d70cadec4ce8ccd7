#include "engine/drawing/Screen.h"

void Screen::Draw(Scene& scene)
{
    _isNew |= _painter.Draw(scene, _canvas);
}

void Screen::Present()
{
    if (_isNew)
        _window.Present();
    _isNew = false;
}

bool Screen::Save(Scene& scene, const std::filesystem::path& file)
{
    // What was presented before may be gone.
    Refresh();
    Draw(scene);
    return _canvas.Save(file);
}

void Screen::Restore()
{
    _canvas.Forget();
    _painter.Forget();
}
