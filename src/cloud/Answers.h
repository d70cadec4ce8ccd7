#pragma once

#include "base/json/Json.h"
#include "cloud/CloudError.h"
#include "cloud/CloudRequest.h"

#include <exception>

class DateTime;

namespace Cloud
{
// Builds the answer to a request. Stored documents are inserted as text, without parsing them.
class Answer
{
public:
    explicit Answer(int status = 200) : _status(status) {}

    Answer& Add(std::string_view name, const Json& value) { return AddRawJson(name, value.Write()); }
    Answer& AddRawJson(std::string_view name, std::string_view json);
    size_t Size() const { return _members.size(); }
    // The answer as a JSON object, to be put into another answer.
    std::string Write() const { return "{" + _members + "}"; }

    CloudAnswer Finish(DateTime now);

private:
    int _status;
    std::string _members;
};

// Only a CloudError tells the caller what happened; any other exception is an internal failure and stays unexplained.
Answer RefusalFor(const std::exception_ptr& failure);

[[noreturn]] void Refuse(CloudErrorCode code, const std::string& reason);
// Denies the request unless the rule holds.
void Require(bool holds, const char* rule);

// These functions read a request. A missing member or one of another type makes it a bad request.
Json ReadRequest(std::string_view body);
// Parses what a caller has sent. Throws a FormatError also when there are more values than any game sends, because
// reading them would block this thread for a tenth of a second.
Json ParseUntrusted(std::string_view text);
// How much memory the text takes once it is parsed. With too many values it never is.
size_t ParsedSize(std::string_view text);
const std::string& TextMember(const Json& request, std::string_view name);
const Json& ObjectMember(const Json& request, std::string_view name);
bool FlagMember(const Json& request, std::string_view name);
int64_t IntegerMember(const Json& request, std::string_view name);
bool HasMember(const Json& request, std::string_view name);
int64_t RequireInteger(const Json& value, std::string_view name);
}
