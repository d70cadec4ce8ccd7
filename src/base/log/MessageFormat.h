#pragma once

#include <string>
#include <string_view>
#include <vector>

struct MessagePart
{
    std::string Text;
    // The name of a value instead of plain text.
    bool IsParameter = false;

    bool operator==(const MessagePart&) const = default;
};

// Splits the template of a log message: "[{Tag}] {Message}". Text and names take turns, and text comes first and last,
// even if it is empty. A blank template and braces that do not match are errors.
std::vector<MessagePart> ParseMessageFormat(std::string_view format);
