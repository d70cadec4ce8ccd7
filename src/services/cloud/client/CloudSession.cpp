#include "services/cloud/client/CloudSession.h"

#include "base/files/WholeFile.h"
#include "base/log/Dbg.h"
#include "base/random/Guid.h"
#include "services/cloud/transports/CloudTransport.h"

namespace
{
std::string SessionText(const Json* record, std::string_view name)
{
    const Json* value = record ? record->Find(name) : nullptr;
    return value && value->IsText() ? value->AsText() : "";
}
}

CloudSession::CloudSession(const CloudTransport& transport) : _transport(transport)
{
    const Json file = ReadFile();
    _installationId = SessionText(&file, "installation");
    const Json* session = file.Find(NameInFile());
    // Earlier versions knew a server only by its address.
    const bool isKnownByAddress = !session && !transport.Key.empty() && file.Find(transport.Address);
    if (isKnownByAddress)
        session = file.Find(transport.Address);
    _lastToken = SessionText(session, "token");
    if (const std::string id = SessionText(session, "user"); !id.empty() && !_lastToken.empty())
        _user = CloudUser{id, SessionText(session, "name").empty(), SessionText(session, "name")};
    // From now on the session stays when the address changes, and another server there does not receive its token.
    if (isKnownByAddress)
        Store();
}

const std::string& CloudSession::InstallationId()
{
    if (_installationId.empty())
    {
        _installationId = NewPlainGuid();
        Store();
    }
    return _installationId;
}

void CloudSession::Begin(CloudUser user, std::string token)
{
    _user = std::move(user);
    _lastToken = std::move(token);
    Store();
    Changed();
}

void CloudSession::End()
{
    _user.reset();
    Store();
    Changed();
}

void CloudSession::Forget()
{
    _user.reset();
    _lastToken.clear();
    std::error_code ignored;
    std::filesystem::remove(_transport.SessionsFile, ignored);
}

std::string CloudSession::NameInFile() const
{
    return _transport.ServerId().empty() ? "embedded" : _transport.ServerId();
}

Json CloudSession::ReadFile() const
{
    try
    {
        if (Json file = Json::Parse(ReadWholeFile(_transport.SessionsFile).value_or("{}")); file.IsObject())
            return file;
    }
    catch (const std::exception&)
    {
        // The parser's own message is not logged, because it may quote a token.
        Dbg::LogWarning("[Cloud]", "The file of sessions is damaged.");
    }
    return Json::Object();
}

// If the file cannot be written, the session still works until the game ends.
void CloudSession::Store() const
{
    if (_transport.SessionsFile.empty())
        return;
    Json file = ReadFile();
    file.Set("installation", _installationId);
    Json session = Json::Object();
    session.Set("user", _user ? _user->Id : "");
    session.Set("name", _user ? _user->Name : "");
    session.Set("token", _lastToken);
    file.Set(NameInFile(), std::move(session));
    if (!_transport.Key.empty() && file.Find(_transport.Address))
        file.Set(_transport.Address, Json::Object());
    try
    {
        std::filesystem::create_directories(_transport.SessionsFile.parent_path());
        WriteWholeFile(_transport.SessionsFile, file.Write());
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning("[Cloud]", "The session cannot be stored:", error.what());
    }
}
