#pragma once

#include "base/text/Format.h"

#include <optional>
#include <string>
#include <vector>

class LocalizationController;

// The text of a label: a text from the language files, or one that is shown as it is.
//
//     "Level.Title"             a key in the code follows the player's language
//     {"Level.Title", 25}       with values for its placeholders
//     Phrase::Key(name + ".Title")
//     player.Name               any std::string is shown as it is, and so are literals such as "!" or "+5"
class Phrase
{
public:
    Phrase() = default;
    Phrase(const char* text) : _text(text), _isKey(LooksLikeKey(_text)) {}
    Phrase(std::string text) : _text(std::move(text)) {}

    template <class First, class... Others>
    Phrase(const char* key, const First& first, const Others&... others) : Phrase(Key(key, first, others...))
    {
    }

    // For keys that are composed while the game is running.
    template <class... Arguments>
    static Phrase Key(std::string key, const Arguments&... arguments)
    {
        Phrase phrase(std::move(key));
        phrase._isKey = true;
        phrase._arguments = {FormatArgument(arguments).Text("")...};
        return phrase;
    }

    // Written in groups of three digits, as is usual in the player's language.
    static Phrase Number(int64_t value);

    bool IsEmpty() const { return _text.empty(); }
    bool IsKey() const { return _isKey; }
    bool FollowsLanguage() const { return _isKey || _number; }
    // The key or the text itself.
    const std::string& Text() const { return _text; }
    // The same key with other values for its placeholders.
    Phrase With(std::vector<std::string> arguments) const
    {
        Phrase phrase = *this;
        phrase._arguments = std::move(arguments);
        return phrase;
    }
    std::string Translate(const LocalizationController& texts) const;

private:
    // Whether the text is words joined by dots, such as "Level.Title".
    static bool LooksLikeKey(std::string_view text);

    std::string _text;
    std::vector<std::string> _arguments;
    std::optional<int64_t> _number;
    bool _isKey = false;
};
