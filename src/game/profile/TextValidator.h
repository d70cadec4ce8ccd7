#pragma once

#include "game/profile/filter/BadWordFiltersBuilder.h"

class LocalizationUtils;

struct TextValidationError
{
    // Of a name the text that the player reads; of a chat message its key.
    std::string Message;
    std::vector<int> Args;

    bool operator==(const TextValidationError&) const = default;
};

// Whether what the player has typed may be used. Lengths are UTF-16 units, as the server counts.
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

    // True when no rule is broken; else there is one error for each.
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
