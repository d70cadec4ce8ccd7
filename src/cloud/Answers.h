#pragma once

#include "base/json/Json.h"
#include "cloud/CloudError.h"
#include "cloud/CloudRequest.h"

#include <exception>

class DateTime;

namespace Cloud
{
// An answer while it is written. Stored documents go into it as the text that they are.
class Answer
{
public:
    explicit Answer(int status = 200) : _status(status) {}

    Answer& Add(std::string_view name, const Json& value) { return AddWritten(name, value.Write()); }
    Answer& AddWritten(std::string_view name, std::string_view json);
    size_t Size() const { return _members.size(); }
    // As an object within another answer.
    std::string Write() const { return "{" + _members + "}"; }

    CloudAnswer Finish(DateTime now);

private:
    int _status;
    std::string _members;
};

// Whatever is no CloudError is trouble of our own, and tells the caller nothing about it.
Answer RefusalFor(const std::exception_ptr& failure);

[[noreturn]] void Refuse(CloudErrorCode code, const std::string& reason);
// Denies the request unless the rule holds.
void Require(bool holds, const char* rule);

// Members of a request; one that is missing or of another type makes it a bad request.
Json ReadRequest(std::string_view body);
// Reads what a caller has sent. A FormatError also for more values than any game sends: they would take a tenth of a
// second, in which the others of this thread wait.
Json ParseSent(std::string_view text);
const std::string& TextMember(const Json& request, std::string_view name);
const Json& ObjectMember(const Json& request, std::string_view name);
bool FlagMember(const Json& request, std::string_view name);
int64_t WholeMember(const Json& request, std::string_view name);
bool HasMember(const Json& request, std::string_view name);
int64_t WholeNumber(const Json& value, std::string_view name);
}
