#include "services/cloud/client/CloudAuth.h"

#include "base/text/Split.h"
#include "engine/frame/Wait.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/cloud/client/CloudSession.h"

CloudAuth::CloudAuth(CloudConnection& connection, CloudSession& session) : _connection(connection), _session(session)
{
    _session.Changed.Add(this, &CloudAuth::OnSessionChanged);
}

std::optional<CloudUser> CloudAuth::CurrentUser() const
{
    return _session.User();
}

ListenerHandle CloudAuth::Listen(Callback<> onStateReport)
{
    const auto listener = std::make_shared<Callback<>>(std::move(onStateReport));
    std::erase_if(_listeners, [](const auto& other) { return other.expired(); });
    _listeners.push_back(listener);
    Report({listener});
    return ListenerHandle(listener);
}

Task<> CloudAuth::Report(Listeners listeners)
{
    co_await Wait::NextFrame();
    for (const auto& listener : listeners)
        if (const auto held = listener.lock())
            Guarded("state report", *held);
}

Task<PickedAccount> CloudAuth::OpenAccount(std::string name, std::string phrase, bool isNew)
{
    Json request = Json::Object();
    request.Set("name", name);
    request.Set("phrase", std::move(phrase));
    request.Set("create", isNew);
    const Json answer = co_await _connection.Post("account", std::move(request), "");
    co_return PickedAccount{answer.At("user").AsText(), std::string(Trim(name)), answer.At("token").AsText()};
}

Task<> CloudAuth::SignInAnonymously()
{
    const Json answer = co_await _connection.Post("anonymous", WithPreviousToken(), "");
    _session.Begin({answer.At("user").AsText(), true, ""}, answer.At("token").AsText());
    co_await _report;
}

Task<> CloudAuth::SignIn(std::string token)
{
    const Json answer = co_await _connection.Post("signIn", WithPreviousToken(), token);
    _session.Begin({answer.At("user").AsText(), false, answer.At("name").AsText()}, std::move(token));
    co_await _report;
}

void CloudAuth::SignOut()
{
    _session.End();
}

void CloudAuth::Forget()
{
    _session.Forget();
}

Json CloudAuth::WithPreviousToken() const
{
    Json request = Json::Object();
    if (!_session.LastToken().empty())
        request.Set("previous", _session.LastToken());
    return request;
}
