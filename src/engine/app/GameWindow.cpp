#include "engine/app/GameWindow.h"

#include "engine/drawing/pictures/Image.h"

namespace
{
// In the order in which they are drawn.
std::vector<const Picture*> FindPictures(Stage& stage, Pictures& pictures)
{
    std::vector<const Picture*> result;
    for (const Image* image : stage.Nodes.Root().FindAllBelow<Image>())
        if (!image->PictureName().empty() && image->GetNode().IsActiveInTree())
            result.push_back(&pictures.Get(image->PictureName()));
    return result;
}

Window Open(App& app, Window::Kind kind, PictureLoader& loader)
{
    const Vec2 size = app.WindowSize();
    const float scale = size.X / App::CanvasSize(size).X;
    if (Stage* stage = app.CurrentStage())
        for (const Picture* picture : FindPictures(*stage, app.Services().Get<Pictures>()))
            loader.Prepare(*picture, PictureSize::For(*picture, scale));
    return Window("Tessarine Cove", int(size.X), int(size.Y), kind);
}
}

GameWindow::GameWindow(App& app, Window::Kind kind)
    : _app(app),
      _loader(app.Services().Get<Pictures>()),
      _window(Open(app, kind, _loader)),
      _screen(_window, _loader, app.Services().Get<Fonts>())
{
    app.SetPainter(&_screen);
    if (kind == Window::Kind::Offscreen)
        return;
    auto& pictures = app.Services().Get<Pictures>();
    const Picture& icon = pictures.Get("icons/cove");
    _window.SetIcon(pictures.PathOf(icon, icon.Files.back()));
}
