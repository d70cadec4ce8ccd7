#pragma once

#include "game/profile/filter/BadWordFiltersBuilder.h"

class LocalizationUtils;

struct TextValidationError
{
    // For a name, the text to show; for a chat message, the key of that text.
    std::string Message;
    std::vector<int> Args;

    bool operator==(const TextValidationError&) const = default;
};

// Checks names and chat messages that the player has typed. Lengths are in UTF-16 units, as on the server.
class TextValidator : public Object
{
public:
    static constexpr int MinNameLength = 4;
    static constexpr int MaxNameLength = 16;
    static constexpr int MinChatMessageLength = 1;
    static constexpr int MaxChatMessageLength = 100;
    static constexpr const char* FiltersBuilderResourcePath = "BadWords/BadWordFiltersBuilder";

    TextValidator(
        const LocalizationUtils& texts, const TextResources& documents, const BuildSettings& settings, HttpClient& web);

    // A letter of any alphabet, a digit, "_" or "-".
    static bool IsNameLetter(char32_t letter);

    // True if the text breaks no rule. Otherwise errorInfo has one entry for each broken rule.
    bool ValidatePlayerName(const std::string& playerName, std::vector<TextValidationError>& errorInfo) const;
    bool ValidateChatMessage(const std::string& message, std::vector<TextValidationError>& errorInfo) const;
    // Only filters that answer at once count: a form never waits for a server.
    bool ContainsBadWords(const std::string& text) const;

private:
    void AddLocalized(
        std::vector<TextValidationError>& errors, const std::string& key, std::vector<int> args = {}) const;

    const LocalizationUtils& _texts;
    std::unique_ptr<IFiltersBuilder> _filtersBuilder;
};
