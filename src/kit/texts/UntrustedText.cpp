#include "kit/texts/UntrustedText.h"

#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "kit/texts/LocalizedText.h"

namespace
{
std::string CleanForScreen(std::string_view text, int lineEnds, size_t maxLetters)
{
    constexpr int maxMarks = 2;
    std::u32string clean;
    int marks = 0;
    while (!text.empty() && clean.size() < maxLetters)
    {
        const char32_t letter = TakeLetter(text);
        if (letter != U'\n' && IsControlCharacter(letter))
            continue;
        marks = IsCombiningMark(letter) ? marks + 1 : 0;
        if (marks > maxMarks)
            continue;
        // Several spaces in a row become one: they alone could fill a screen.
        const bool isBlank = letter == U' ' || (letter == U'\n' && lineEnds-- <= 0);
        if (!isBlank || !clean.ends_with(U' '))
            clean += isBlank ? U' ' : letter;
    }
    return FromLetters(clean);
}
}

// These limits are far above what the game lets anybody write. They only limit the time that a layout takes.
std::string CleanUntrustedName(std::string_view text)
{
    return CleanForScreen(text, 0, 100);
}

std::string CleanUntrustedText(std::string_view text)
{
    return CleanForScreen(text, 5, 1000);
}

void SetUntrustedName(Label& label, std::string_view text)
{
    label.SetPlain(true);
    label.SetFit(TextFit::Ellipsis);
    SetText(label, CleanUntrustedName(text));
}

void SetUntrustedText(Label& label, std::string_view text)
{
    label.SetPlain(true);
    label.SetFit(TextFit::Paragraph);
    SetText(label, CleanUntrustedText(text));
}
