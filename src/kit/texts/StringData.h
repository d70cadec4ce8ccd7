#pragma once

#include "base/text/Format.h"

#include <regex>
#include <vector>

// Which form of a word goes with a number, as regular expressions; the last one that matches wins.
using CasePatterns = std::vector<std::regex>;

// One text of a language. It may have places to fill and words that follow a number: "{0} <#0:coins;coin#>".
class StringData
{
public:
    // The patterns belong to the language and outlive its texts.
    StringData(std::string text, const CasePatterns& patterns);

    // With its places filled; without arguments as it is written.
    std::string GetView(const std::vector<FormatArgument>& arguments) const;

private:
    // The forms of one word.
    struct Case
    {
        size_t ArgumentIndex;
        std::vector<std::string> Forms;
    };

    const std::string& Choose(const Case& forms, const std::vector<FormatArgument>& arguments) const;

    // Words that follow a number have become places behind those of the arguments.
    std::string _value;
    std::vector<Case> _cases;
    const CasePatterns& _patterns;
};
