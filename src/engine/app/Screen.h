#pragma once

#include "engine/app/IPainter.h"
#include "engine/drawing/Canvas.h"
#include "engine/drawing/ScenePainter.h"
#include "engine/drawing/Window.h"

// Paints the game into a window. At the first picture it has read most of the files already.
class Screen : public IPainter
{
public:
    // Opens the window, and meanwhile reads the pictures that the scene shows. Fails like the window.
    Screen(Pictures& pictures, Fonts& fonts, Vec2 size, Window::Kind kind, Scene& scene);

    void Draw(Scene& scene) override;
    void Present() override;
    // As a PNG file. After Draw and before Present.
    bool Save(const std::filesystem::path& file) { return _canvas.Save(file); }

    Window& GetWindow() { return _window; }
    // How many pictures have been shown.
    int Count() const { return _count; }

    // The window was uncovered or resized: there is a new picture in any case.
    void Refresh() { _painter.Refresh(); }
    // The graphics card has lost what was kept in textures, or all of them.
    void ForgetKept() { _painter.Forget(); }
    void ForgetAll();

private:
    PictureLoader _loader;
    Window _window;
    Canvas _canvas;
    ScenePainter _painter;
    bool _isNew = false;
    int _count = 0;
};
