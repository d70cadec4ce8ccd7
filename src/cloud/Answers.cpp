#include "cloud/Answers.h"

#include "base/text/Numbers.h"
#include "cloud/CloudNames.h"
#include "cloud/CloudTime.h"

namespace Cloud
{
namespace
{
int StatusOf(CloudErrorCode code)
{
    switch (code)
    {
    case CloudErrorCode::BadRequest:
        return 400;
    case CloudErrorCode::SignedOut:
        return 401;
    case CloudErrorCode::Denied:
    case CloudErrorCode::WrongPhrase:
        return 403;
    case CloudErrorCode::NotFound:
        return 404;
    case CloudErrorCode::NameTaken:
        return 409;
    case CloudErrorCode::TooLarge:
        return 413;
    case CloudErrorCode::TooMany:
        return 429;
    case CloudErrorCode::Unavailable:
        break;
    }
    return 503;
}

// The largest saves have a few hundred values, teams a few thousand.
constexpr size_t MaxSentValues = 20'000;
// What a parsed value takes, even if its text has only two letters.
constexpr size_t BytesPerValue = 64;

size_t CountValues(std::string_view json)
{
    size_t count = 0;
    bool isText = false;
    for (size_t i = 0; i < json.size(); ++i)
        if (json[i] == '"')
            isText = !isText;
        else if (json[i] == '\\')
            ++i;
        else
            count += !isText && (json[i] == ',' || json[i] == '[' || json[i] == '{');
    return count;
}

const Json& MemberOfKind(const Json& request, std::string_view name, Json::Kind kind, const char* what)
{
    const Json* member = request.Find(name);
    if (!member || member->GetKind() != kind)
        Refuse(CloudErrorCode::BadRequest, "\"" + std::string(name) + "\" must be " + what + ".");
    return *member;
}
}

Answer& Answer::AddRawJson(std::string_view name, std::string_view json)
{
    _members.append(_members.empty() ? "" : ",").append(Json(name).Write()).append(":").append(json);
    return *this;
}

CloudAnswer Answer::Finish(DateTime now)
{
    return {_status, Add("now", ToUnixMilliseconds(now)).Write()};
}

Answer RefusalFor(const std::exception_ptr& failure)
{
    CloudError error(CloudErrorCode::Unavailable, "The cloud cannot do this just now.");
    try
    {
        std::rethrow_exception(failure);
    }
    catch (const CloudError& refusal)
    {
        error = refusal;
    }
    catch (...)
    {
    }
    return Answer(StatusOf(error.Code)).Add("error", EnumName(error.Code)).Add("reason", error.what());
}

void Refuse(CloudErrorCode code, const std::string& reason)
{
    throw CloudError(code, reason);
}

void Require(bool holds, const char* rule)
{
    if (!holds)
        Refuse(CloudErrorCode::Denied, rule);
}

size_t ParsedSize(std::string_view text)
{
    const size_t count = CountValues(text);
    return text.size() + (count > MaxSentValues ? 0 : count * BytesPerValue);
}

Json ParseUntrusted(std::string_view text)
{
    if (CountValues(text) > MaxSentValues)
        throw FormatError("too many values");
    return Json::Parse(text);
}

Json ReadRequest(std::string_view body)
{
    try
    {
        if (Json request = ParseUntrusted(body); request.IsObject() && IsValidUtf8(body))
            return request;
    }
    catch (const FormatError&)
    {
    }
    Refuse(CloudErrorCode::BadRequest, "The body is no JSON object, or it holds too many values or levels.");
}

const std::string& TextMember(const Json& request, std::string_view name)
{
    return MemberOfKind(request, name, Json::Kind::Text, "a text").AsText();
}

const Json& ObjectMember(const Json& request, std::string_view name)
{
    return MemberOfKind(request, name, Json::Kind::Object, "an object");
}

bool FlagMember(const Json& request, std::string_view name)
{
    return MemberOfKind(request, name, Json::Kind::Bool, "true or false").AsBool();
}

int64_t IntegerMember(const Json& request, std::string_view name)
{
    return RequireInteger(
        MemberOfKind(request, name, Json::Kind::Number, "a whole number"), "\"" + std::string(name) + "\"");
}

bool HasMember(const Json& request, std::string_view name)
{
    const Json* member = request.Find(name);
    return member && !member->IsNull();
}

int64_t RequireInteger(const Json& value, std::string_view name)
{
    const auto number = value.IsNumber() ? TryParseInt64(value.NumberText()) : std::nullopt;
    if (!number)
        Refuse(CloudErrorCode::BadRequest, std::string(name) + " must be a whole number.");
    return *number;
}
}
