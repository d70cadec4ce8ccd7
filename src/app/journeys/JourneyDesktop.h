#pragma once

#include "app/journeys/JourneyWorldPart.h"
#include "services/desktop/Clipboard.h"
#include "services/desktop/Opener.h"
#include "services/desktop/ScreenCapture.h"

#include <vector>

// Browser, clipboard and screenshots in journeys. Nothing reaches the desktop of the person who runs the script.
class JourneyDesktop : public Object, public JourneyWorldPart, public IOpener, public IClipboard, public IScreenCapture
{
public:
    void Reset(const Json& options) override;
    void BeforeStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

    void SetText(const std::string& text) override { _clipboard = text; }
    std::string Text() const override { return _clipboard; }
    void SavePicture(const std::filesystem::path& file) override;

    // The links that the game has opened, oldest first.
    const std::vector<std::string>& Opened() const { return _opened; }

protected:
    void HandOver(const std::string& link) override { _opened.push_back(link); }

private:
    std::vector<std::string> _opened;
    std::string _clipboard;
    App* _app = nullptr;
};
