#include "app/developer/capture/ScreenshotLocalizationSession.h"

#include "app/developer/capture/RichTextVisibilityUtils.h"
#include "base/text/Format.h"
#include "engine/drawing/text/Label.h"
#include "engine/frame/Wait.h"
#include "engine/nodes/Scene.h"

std::optional<std::string> DisplayedTextRegistry::TryGetKeyByText(const std::string& displayedText) const
{
    const auto found = _displayedTexts.find(displayedText);
    return found == _displayedTexts.end() ? std::nullopt : std::optional(found->second);
}

Task<> ScreenshotLocalizationSession::CalculateKeysForCapturedScreenshotAsync(
    Scene& scene, std::string path, std::string name, const ILocalizationKeyFinder* keyFinder, CancelToken token)
{
    using namespace RichTextVisibilityUtils;
    std::vector<Ref<Label>> texts;
    for (Label* text : scene.Root().FindAllInSubtree<Label>())
        if (IsVisibleOnScreen(*text))
            texts.emplace_back(*text);
    co_await Wait::NextFrame(token);

    ScreenshotData data{
        .Screenshot = name, .Path = path, .Link = "[Открыть скриншот](" + path + "/" + name + ".png)\n"};
    for (const Ref<Label>& text : texts)
    {
        const auto key = text && IsRaycastReachable(*text) ? FindKey(*text, keyFinder) : std::nullopt;
        if (!key || data.LocalizationKeys.Contains(*key))
            continue;
        const Vec2 position = GetViewportPosition(*text);
        data.LocalizationKeys.Add(*key, Format("{0:F2}, {1:F2}", position.X, position.Y));
    }
    _screenshots.push_back(std::move(data));
}

std::optional<std::string> ScreenshotLocalizationSession::FindKey(
    const Label& text, const ILocalizationKeyFinder* keyFinder) const
{
    const std::optional<std::string> key = keyFinder ? keyFinder->TryGetLocalizationKey(text) : std::nullopt;
    return key ? key : _texts.TryGetKeyByText(text.Text());
}
