#include "services/cloud/client/CloudDocuments.h"

#include "base/log/Dbg.h"
#include "engine/frame/Clocks.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/cloud/client/CloudListeners.h"

Task<StoredDocument> CloudDocuments::Get(std::string path)
{
    return Read(std::move(path), CloudConnection::AnswerTimeoutSeconds);
}

Task<WriteResult> CloudDocuments::Put(std::string path, Json body, std::optional<int64_t> revision)
{
    return WriteWhole(std::move(path), std::move(body), revision);
}

Task<WriteResult> CloudDocuments::Delete(std::string path, std::optional<int64_t> revision)
{
    return WriteWhole(std::move(path), std::nullopt, revision);
}

Task<std::optional<int64_t>> CloudDocuments::Update(std::string path, Json fields, std::optional<int64_t> revision)
{
    Json request = Json::Object();
    request.Set("fields", std::move(fields));
    if (revision)
        request.Set("revision", *revision);
    return WritePart("update", std::move(path), std::move(request));
}

Task<> CloudDocuments::Increment(std::string path, std::string field, int64_t by)
{
    Json request = Json::Object();
    request.Set("field", std::move(field));
    request.Set("by", by);
    co_await WritePart("increment", std::move(path), std::move(request));
}

ListenerHandle CloudDocuments::Listen(std::string path, Callback<StoredDocument> onChange)
{
    return _listeners.Add(
        path, std::move(onChange),
        [path](CloudErrorCode code) { Dbg::LogError("[Cloud]", "Cannot listen to " + path + ":", EnumName(code)); });
}

Task<StoredDocument> CloudDocuments::Read(std::string path, double timeLimit)
{
    Json request = Json::Object();
    request.Set("path", path);
    const StoredDocument document =
        ReadStoredDocument(co_await _connection.PostAsCurrentUser("get", std::move(request), timeLimit));
    _listeners.Notify(path, document);
    co_return document;
}

Task<WriteResult> CloudDocuments::WriteWhole(
    std::string path, std::optional<Json> body, std::optional<int64_t> revision)
{
    Json request = Json::Object();
    request.Set("path", path);
    if (revision)
        request.Set("revision", *revision);
    if (body)
        request.Set("body", *body);
    const Json answer = co_await _connection.PostAsCurrentUser(body ? "put" : "delete", std::move(request));
    const WriteResult result = answer.Find("error")
                                   ? WriteResult{false, ReadStoredDocument(answer)}
                                   : WriteResult{true, {std::move(body), answer.At("revision").AsInt64()}};
    _listeners.Notify(path, result.Newest);
    co_return result;
}

Task<std::optional<int64_t>> CloudDocuments::WritePart(std::string operation, std::string path, Json request)
{
    const double end = _clocks.RealTime() + CloudConnection::AnswerTimeoutSeconds;
    request.Set("path", path);
    const Json answer = co_await _connection.PostAsCurrentUser(std::move(operation), std::move(request));
    if (answer.Find("error"))
        co_return std::nullopt;
    const int64_t revision = answer.At("revision").AsInt64();
    // Reads the document again for its listeners, because only the cloud knows the whole document now.
    const double secondsLeft = end - _clocks.RealTime();
    if (!_listeners.IsListenedTo(path) || secondsLeft < 1)
        co_return revision;
    try
    {
        co_await Read(path, secondsLeft);
    }
    catch (const CloudError&)
    {
        // The write itself has succeeded. Listeners receive the document when the cloud is back.
    }
    co_return revision;
}
