#include "game/profile/TextValidator.h"

#include "base/log/Dbg.h"
#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "kit/texts/LocalizationUtils.h"

#include <algorithm>

TextValidator::TextValidator(
    const LocalizationUtils& texts, const TextResources& documents, const BuildSettings& settings, HttpClient& web)
    : _texts(texts),
      _filtersBuilder(BadWordFiltersBuilder::Load(FiltersBuilderResourcePath, documents, settings, web))
{
    if (!_filtersBuilder)
        Dbg::LogError("[TextValidator] BadWordFiltersBuilder not found at Resources/BadWords/BadWordFiltersBuilder");
}

bool TextValidator::IsNameLetter(char32_t letter)
{
    return IsLetter(letter) || (letter >= U'0' && letter <= U'9') || letter == U'_' || letter == U'-';
}

bool TextValidator::ValidatePlayerName(const std::string& playerName, std::vector<TextValidationError>& errorInfo) const
{
    errorInfo.clear();
    const size_t length = CountUtf16Units(playerName);
    if (length < MinNameLength)
        AddLocalized(errorInfo, "Player.Profile.Name.Notification.BadInput1", {MinNameLength});
    if (length > MaxNameLength)
        AddLocalized(errorInfo, "Player.Profile.Name.Notification.BadInput2", {MaxNameLength});
    if (!std::ranges::all_of(ToLetters(playerName), IsNameLetter))
        AddLocalized(errorInfo, "Player.Profile.Name.Notification.BadInput4");
    if (ContainsBadWords(playerName))
        AddLocalized(errorInfo, "Player.Profile.Name.Notification.BadInput3");
    return errorInfo.empty();
}

bool TextValidator::ValidateChatMessage(const std::string& message, std::vector<TextValidationError>& errorInfo) const
{
    errorInfo.clear();
    const size_t length = CountUtf16Units(message);
    if (length < MinChatMessageLength)
        errorInfo.push_back({"Teams.Chat.Message.Notification.BadInput1", {MinChatMessageLength}});
    if (length > MaxChatMessageLength)
        errorInfo.push_back({"Teams.Chat.Message.Notification.BadInput1", {MaxChatMessageLength}});
    if (ContainsBadWords(message))
        errorInfo.push_back({"Teams.Chat.Message.Notification.BadInput2"});
    return errorInfo.empty();
}

bool TextValidator::ContainsBadWords(const std::string& text) const
{
    if (!_filtersBuilder || TrimWhiteSpace(text).empty())
        return false;
    for (const auto& filter : _filtersBuilder->Get())
    {
        const Task<BadWordFilterResult> answer = filter->Find(text, {});
        if (answer.Status() != TaskStatus::Done)
            Dbg::LogWarning(
                "[TextValidator] Filter " + filter->GetFilterName() +
                " did not complete synchronously and was skipped");
        else if (answer.Result().IsBad())
            return true;
    }
    return false;
}

void TextValidator::AddLocalized(
    std::vector<TextValidationError>& errors, const std::string& key, std::vector<int> args) const
{
    errors.push_back({args.empty() ? _texts.LocalizedString(key) : _texts.LocalizedString(key, args[0]), args});
}
