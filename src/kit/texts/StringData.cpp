#include "kit/texts/StringData.h"

#include "base/errors/Errors.h"
#include "base/text/Split.h"

#include <algorithm>

namespace
{
// The number of arguments that the text expects. After a placeholder with a format, such as "{0:d2}", the rest of the
// line is ignored.
int CountPlaceholders(const std::string& text)
{
    static const std::regex place(R"(\{(\d+)(:.+)?\})");
    int count = 0;
    for (std::sregex_iterator match(text.begin(), text.end(), place), end; match != end; ++match)
        count = std::max(count, std::stoi((*match)[1]) + 1);
    return count;
}
}

StringData::StringData(std::string text, const CasePatterns& patterns) : _value(std::move(text)), _patterns(patterns)
{
    if (patterns.empty() || _value.find("<#") == std::string::npos)
        return;
    static const std::regex tag(R"(<#(\d):([^#]+?)#>)");
    const std::string source = _value;
    int place = CountPlaceholders(source);
    for (std::sregex_iterator match(source.begin(), source.end(), tag), end; match != end; ++match)
    {
        _cases.push_back({size_t(std::stoi((*match)[1])), Split((*match)[2].str(), ";")});
        _value = Replace(_value, match->str(), "{" + std::to_string(place++) + "}");
    }
}

std::string StringData::GetView(const std::vector<FormatArgument>& arguments) const
{
    if (arguments.empty())
        return _value;
    std::vector<FormatArgument> all = arguments;
    for (const Case& forms : _cases)
        all.emplace_back(ChooseForm(forms, arguments));
    return FormatList(_value, all);
}

const std::string& StringData::ChooseForm(const Case& forms, const std::vector<FormatArgument>& arguments) const
{
    const std::string number = arguments.at(forms.ArgumentIndex).Text("");
    for (size_t i = _patterns.size(); i-- > 0;)
        if (std::regex_search(number, _patterns[i]))
            return forms.Forms.at(i);
    throw ArgumentError("Can't identify case.");
}
