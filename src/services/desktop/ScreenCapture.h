#pragma once

#include "base/objects/Object.h"

#include <filesystem>

class App;
class GameWindow;

class IScreenCapture
{
public:
    virtual ~IScreenCapture() = default;

    // Writes what the player sees now as a PNG file without alpha. Throws when it cannot.
    virtual void SavePicture(const std::filesystem::path& file) = 0;
};

class WindowCapture : public Object, public IScreenCapture
{
public:
    WindowCapture(App& app, GameWindow& window) : _app(app), _window(window) {}

    void SavePicture(const std::filesystem::path& file) override;

private:
    App& _app;
    GameWindow& _window;
};
