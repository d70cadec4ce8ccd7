#pragma once

#include "base/text/Format.h"

#include <regex>
#include <vector>

// Regular expressions that choose the form of a word for a number. If several match, the last one decides.
using CasePatterns = std::vector<std::regex>;

// One text of a language. It may contain placeholders, and words whose form depends on a number, as in
// "{0} <#0:coins;coin#>".
class StringData
{
public:
    // The patterns belong to the language and outlive its texts.
    StringData(std::string text, const CasePatterns& patterns);

    // The text with its placeholders filled. Without arguments they stay as they are.
    std::string GetView(const std::vector<FormatArgument>& arguments) const;

private:
    // The forms of one word.
    struct Case
    {
        size_t ArgumentIndex;
        std::vector<std::string> Forms;
    };

    const std::string& ChooseForm(const Case& forms, const std::vector<FormatArgument>& arguments) const;

    // Words that depend on a number are replaced by placeholders, numbered after those of the arguments.
    std::string _value;
    std::vector<Case> _cases;
    const CasePatterns& _patterns;
};
