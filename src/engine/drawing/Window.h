#pragma once

#include "base/geometry/Geometry.h"

#include <filesystem>
#include <memory>
#include <string>

class Renderer;
struct SDL_Window;

// The window on the player's screen with its renderer, or one that nobody sees: for pictures of tests and journeys.
class Window
{
public:
    enum class Kind
    {
        Shown,
        Offscreen,
    };

    // Throws when there is no display or no way to draw. Uses the graphics card if there is one. The environment
    // variable SDL_RENDER_DRIVER forces "opengles2" (even without a card) or "software".
    Window(const std::string& title, int width, int height, Kind kind = Kind::Shown);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    // A size of the same shape that fits on the display together with the window's frame.
    static Vec2 FitToDisplay(Vec2 size);
    // A picture that cannot be read leaves the desktop's own icon.
    void SetIcon(const std::filesystem::path& file);

    ::Renderer& Renderer() const { return *_renderer; }
    SDL_Window& Handle() const { return *_window; }

    // Shows what has been drawn since the last call.
    void Present();

private:
    SDL_Window* _window = nullptr;
    std::unique_ptr<::Renderer> _renderer;
    Kind _kind;
};
