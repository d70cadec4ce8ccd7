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

// Finds the key of a text on the screen. If several keys have the same text, the first one counts.
class DisplayedTextRegistry
{
public:
    void AddText(const std::string& key, const std::string& value) { _displayedTexts.emplace(value, key); }
    std::optional<std::string> TryGetKeyByText(const std::string& displayedText) const;

private:
    std::map<std::string, std::string> _displayedTexts;
};

// A screenshot and the texts that can be read on it.
struct ScreenshotData
{
    // The file's name without its extension.
    std::string Screenshot;
    std::string Path;
    // A Markdown link to the picture.
    std::string Link;
    // The position of each text by its key, such as "0.50, 0.25".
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

// Collects for translators where each text appears. Entries are never removed.
class ScreenshotLocalizationSession : public Object
{
public:
    // For texts whose key the ILocalizationKeyFinder does not know.
    void RegisterDisplayedLocalization(const std::string& key, const std::string& value) { _texts.AddText(key, value); }
    const std::vector<ScreenshotData>& CapturedScreenshots() const { return _screenshots; }

    // Call this right after taking the picture. The scene and the finder must outlive the next frame; the finder may be
    // null.
    Task<> CalculateKeysForCapturedScreenshotAsync(
        Scene& scene, std::string path, std::string name, const ILocalizationKeyFinder* keyFinder,
        CancelToken token = {});

private:
    std::optional<std::string> FindKey(const Label& text, const ILocalizationKeyFinder* keyFinder) const;

    DisplayedTextRegistry _texts;
    std::vector<ScreenshotData> _screenshots;
};
