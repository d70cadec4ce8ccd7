#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "services/web/HttpClient.h"

class PlayerSettings;

// One question to the accounts server. It hears of its success or its failure exactly once.
class BaseRequest
{
public:
    static constexpr int UserNotLinkedErrorCode = 7;

    struct Form
    {
        std::string Action;
        HttpMethod Method = HttpMethod::Post;
        std::vector<std::pair<std::string, std::string>> Parameters;
    };

    explicit BaseRequest(Callback<> onFailure) : _onFailure(std::move(onFailure)) {}
    virtual ~BaseRequest() = default;

    // Made when the request is sent, because the session code may come late.
    virtual Form GetForm(const PlayerSettings& player, const std::string& platform) const = 0;
    // Without a body the server has not answered.
    void HandleAnswer(const std::optional<std::string>& body, PlayerSettings& player);
    // An answer that comes afterwards is ignored.
    void CancelRequest();

    // It waits its turn, and for a profile.
    virtual bool IsSessionRequest() const { return true; }
    // It replaces those of its class that wait.
    virtual bool SingleInstance() const { return true; }

    // 0 when the answer names none.
    static int GetErrorCode(const Json& answer);

protected:
    // False when the answer is a failure. Nobody is told yet.
    virtual bool Accept(const Json& answer, PlayerSettings&) { return GetErrorCode(answer) == 0; }
    virtual void TellSuccess() const = 0;

private:
    const Callback<> _onFailure;
    bool _isOver = false;
};

class CreateProfileRequest : public BaseRequest
{
public:
    explicit CreateProfileRequest(Callback<std::string> onSuccess = {}, Callback<> onFailure = {})
        : BaseRequest(std::move(onFailure)),
          _onSuccess(std::move(onSuccess))
    {
    }

    Form GetForm(const PlayerSettings& player, const std::string& platform) const override;

private:
    bool Accept(const Json& answer, PlayerSettings& player) override;
    void TellSuccess() const override { _onSuccess(_sessionCode); }

    const Callback<std::string> _onSuccess;
    std::string _sessionCode;
};

class DeleteDataRequest : public BaseRequest
{
public:
    DeleteDataRequest(Callback<> onSuccess, Callback<> onFailure)
        : BaseRequest(std::move(onFailure)),
          _onSuccess(std::move(onSuccess))
    {
    }

    Form GetForm(const PlayerSettings& player, const std::string& platform) const override;

private:
    void TellSuccess() const override { _onSuccess(); }

    const Callback<> _onSuccess;
};

// How many players have at least this score.
class ScoreCountRequest : public BaseRequest
{
public:
    ScoreCountRequest(int minScore, std::string locale, Callback<int> onSuccess, Callback<> onFailure)
        : BaseRequest(std::move(onFailure)),
          _minScore(minScore),
          _locale(std::move(locale)),
          _onSuccess(std::move(onSuccess))
    {
    }

    Form GetForm(const PlayerSettings& player, const std::string& platform) const override;
    bool IsSessionRequest() const override { return false; }
    bool SingleInstance() const override { return false; }

private:
    bool Accept(const Json& answer, PlayerSettings& player) override;
    void TellSuccess() const override { _onSuccess(_count); }

    const int _minScore;
    const std::string _locale;
    const Callback<int> _onSuccess;
    int _count = 0;
};

class SetScoreRequest : public BaseRequest
{
public:
    SetScoreRequest(Callback<> onSuccess, Callback<> onFailure)
        : BaseRequest(std::move(onFailure)),
          _onSuccess(std::move(onSuccess))
    {
    }

    Form GetForm(const PlayerSettings& player, const std::string& platform) const override;

private:
    void TellSuccess() const override { _onSuccess(); }

    const Callback<> _onSuccess;
};
