#include "engine/app/Screen.h"

#include "engine/app/App.h"
#include "engine/drawing/Image.h"

namespace
{
// In the order in which they are drawn.
std::vector<const Picture*> FindPictures(Scene& scene, Pictures& pictures)
{
    std::vector<const Picture*> result;
    for (const Image* image : scene.Root().FindAllBelow<Image>())
        if (!image->PictureName().empty() && image->GetNode().IsActiveInTree())
            result.push_back(&pictures.Get(image->PictureName()));
    return result;
}

// The pictures are read while the window opens.
Window Open(Vec2 size, Window::Kind kind, PictureLoader& loader, Pictures& pictures, Scene& scene)
{
    loader.Prepare(FindPictures(scene, pictures), size.X / App::CanvasSize(size).X);
    return Window("Tessarine Cove", int(size.X), int(size.Y), kind);
}
}

Screen::Screen(Pictures& pictures, Fonts& fonts, Vec2 size, Window::Kind kind, Scene& scene)
    : _loader(pictures),
      _window(Open(size, kind, _loader, pictures, scene)),
      _canvas(_window.Renderer(), _loader, fonts)
{
}

void Screen::Draw(Scene& scene)
{
    _isNew = _painter.Draw(scene, _canvas);
}

void Screen::Present()
{
    if (!_isNew)
        return;
    _isNew = false;
    ++_count;
    _window.Present();
}

void Screen::ForgetAll()
{
    _painter.Forget();
    _canvas.Forget();
}
