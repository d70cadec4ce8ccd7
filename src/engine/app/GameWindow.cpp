#include "engine/app/GameWindow.h"

#include "engine/resources/ResourceFolder.h"

GameWindow::GameWindow(App& app, Window::Kind kind)
    : _app(app),
      _loader(app.Services().Get<Pictures>()),
      _window("Tessarine Cove", int(app.WindowSize().X), int(app.WindowSize().Y), kind),
      _screen(_window, _loader, app.Services().Get<Fonts>())
{
    app.SetPainter(&_screen);
    if (kind == Window::Kind::Shown)
        _window.SetIcon(ResourceFolder() / "pictures/icon.png");
}
