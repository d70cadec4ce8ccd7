#pragma once

#include <string>
#include <string_view>
#include <vector>

struct MessagePart
{
    std::string Text;
    // True when Text is the name of a value instead of plain text.
    bool IsParameter = false;

    bool operator==(const MessagePart&) const = default;
};

// Splits the template of a log message: "[{Tag}] {Message}". Text and names alternate, beginning and ending with text,
// even if that is empty. A blank template and unbalanced braces are errors.
std::vector<MessagePart> ParseMessageFormat(std::string_view format);
