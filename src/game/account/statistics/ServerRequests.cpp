#include "game/account/statistics/ServerRequests.h"

#include "kit/player/PlayerSettings.h"

void BaseRequest::HandleAnswer(const std::optional<std::string>& body, PlayerSettings& player)
{
    if (std::exchange(_isOver, true))
        return;
    bool isSuccess = false;
    try
    {
        isSuccess = body && Accept(Json::Parse(*body), player);
    }
    catch (const std::exception&)
    {
        // What cannot be read is a failure like any other.
    }
    isSuccess ? TellSuccess() : _onFailure();
}

void BaseRequest::CancelRequest()
{
    if (!std::exchange(_isOver, true))
        _onFailure();
}

int BaseRequest::GetErrorCode(const Json& answer)
{
    try
    {
        return answer.At("error").At("code").AsInt();
    }
    catch (const std::exception&)
    {
        return 0;
    }
}

BaseRequest::Form CreateProfileRequest::GetForm(const PlayerSettings&, const std::string& platform) const
{
    return {"create", HttpMethod::Post, {{"platform", platform}}};
}

bool CreateProfileRequest::Accept(const Json& answer, PlayerSettings& player)
{
    _sessionCode = answer.At("response").AsText();
    if (!_sessionCode.empty())
        player.SessionCode = _sessionCode;
    return !_sessionCode.empty();
}

BaseRequest::Form DeleteDataRequest::GetForm(const PlayerSettings&, const std::string&) const
{
    return {"data", HttpMethod::Post, {{"scode", ""}, {"data", ""}}};
}

BaseRequest::Form ScoreCountRequest::GetForm(const PlayerSettings&, const std::string&) const
{
    return {_locale + "/score_count", HttpMethod::Get, {{"min_score", std::to_string(_minScore)}}};
}

bool ScoreCountRequest::Accept(const Json& answer, PlayerSettings&)
{
    _count = answer.At("response").AsInt();
    return _count >= 0;
}

BaseRequest::Form SetScoreRequest::GetForm(const PlayerSettings& player, const std::string&) const
{
    return {
        player.LocaleName.Get() + "/score",
        HttpMethod::Post,
        {{"scode", player.SessionCode.Get()}, {"score", std::to_string(player.TotalLevelId.Get())}}};
}
