#pragma once

#include "base/geometry/Geometry.h"
#include "base/json/Archive.h"
#include "base/objects/Object.h"
#include "base/tasks/Task.h"

class Label;
class Scene;

class ILocalizationKeyFinder
{
public:
    virtual ~ILocalizationKeyFinder() = default;

    virtual std::optional<std::string> TryGetLocalizationKey(const Label& text) const = 0;
};

// From a text on the screen back to its key; the first key of a text stays.
class DisplayedTextRegistry
{
public:
    void AddText(const std::string& key, const std::string& value) { _displayedTexts.emplace(value, key); }
    std::optional<std::string> TryGetKeyByText(const std::string& displayedText) const;

private:
    std::map<std::string, std::string> _displayedTexts;
};

// One picture with the texts that are seen on it.
struct ScreenshotData
{
    // Without the extension.
    std::string Screenshot;
    std::string Path;
    // In Markdown.
    std::string Link;
    // Where each stands, as "0.50, 0.25".
    OrderedMap<std::string, std::string> LocalizationKeys;

    std::string ImagePath() const { return (std::filesystem::path(Path) / (Screenshot + ".png")).string(); }
    std::string LinkMD() const { return "[" + Screenshot + "](" + ImagePath() + ")"; }

    void Fields(Archive& a)
    {
        a("screenshot", Screenshot);
        a("path", Path);
        a("link", Link);
        a("localizationKeys", LocalizationKeys);
    }
};

// Tells translators where each text is seen. It only grows.
class ScreenshotLocalizationSession : public Object
{
public:
    // For texts whose key no finder knows.
    void RegisterDisplayedLocalization(const std::string& key, const std::string& value) { _texts.AddText(key, value); }
    const std::vector<ScreenshotData>& CapturedScreenshots() const { return _screenshots; }

    // Right after the picture was taken. The scene and the finder, which may be null, outlive the next frame.
    Task<> CalculateKeysForCapturedScreenshotAsync(
        Scene& scene, std::string path, std::string name, const ILocalizationKeyFinder* keyFinder,
        CancelToken token = {});

private:
    std::optional<std::string> FindKey(const Label& text, const ILocalizationKeyFinder* keyFinder) const;

    DisplayedTextRegistry _texts;
    std::vector<ScreenshotData> _screenshots;
};
