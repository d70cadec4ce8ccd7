#include "services/web/HttpTransfers.h"

#include "base/text/Letters.h"

#include <curl/curl.h>
#include <regex>

namespace
{
// More than any answer that the game needs: all its levels, words and texts take 8 MB. A server could fill the memory
// otherwise, even with a few packed kilobytes, or with headers behind the body, which the library keeps.
constexpr size_t MaxBodySize = 16 << 20;
constexpr size_t MaxHeadersSize = 1 << 20;

HttpResult ResultOf(CURLcode code)
{
    switch (code)
    {
    case CURLE_OK:
        return HttpResult::Success;
    case CURLE_PARTIAL_FILE:
    case CURLE_WRITE_ERROR:
    case CURLE_BAD_CONTENT_ENCODING:
    case CURLE_WEIRD_SERVER_REPLY:
        return HttpResult::DataError;
    default:
        return HttpResult::ConnectionError;
    }
}

// Returns scheme, host and port of the redirect's target, which may be relative to the address. Empty if it cannot be
// read.
std::string ServerOf(const std::string& address, std::string_view redirect)
{
    constexpr std::string_view blanks = " \t\r\n";
    redirect.remove_prefix(std::min(redirect.size(), redirect.find_first_not_of(blanks)));
    const std::string target(redirect.substr(0, redirect.find_last_not_of(blanks) + 1));
    const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> url(curl_url(), &curl_url_cleanup);
    if (curl_url_set(url.get(), CURLUPART_URL, address.c_str(), 0) != CURLUE_OK ||
        (!target.empty() && curl_url_set(url.get(), CURLUPART_URL, target.c_str(), 0) != CURLUE_OK))
        return {};
    std::string server;
    for (const CURLUPart part : {CURLUPART_SCHEME, CURLUPART_HOST, CURLUPART_PORT})
    {
        char* text = nullptr;
        if (curl_url_get(url.get(), part, &text, CURLU_DEFAULT_PORT) != CURLUE_OK)
            return {};
        server += ToLower(text) + " ";
        curl_free(text);
    }
    return server;
}

// Returns who has issued the certificate that the server has shown.
std::string FindIssuer(CURL* curl)
{
    constexpr std::string_view name = "Issuer:";
    curl_certinfo* chain = nullptr;
    curl_easy_getinfo(curl, CURLINFO_CERTINFO, &chain);
    for (const curl_slist* line = chain && chain->num_of_certs > 0 ? chain->certinfo[0] : nullptr; line;
         line = line->next)
        if (std::string_view(line->data).starts_with(name))
            return line->data + name.size();
    return {};
}

size_t AddBytes(const char* bytes, size_t, size_t count, void* transfer)
{
    std::string& body = static_cast<HttpTransfer*>(transfer)->Body;
    if (body.size() + count > MaxBodySize)
        return 0;
    body.append(bytes, count);
    return count;
}

int SetProgress(void* transfer, curl_off_t total, curl_off_t loaded, curl_off_t, curl_off_t)
{
    static_cast<HttpTransfer*>(transfer)->Progress = total > 0 ? float(double(loaded) / double(total)) : 0;
    return 0;
}
}

// The network library's part of one transfer.
class HttpTransfers::Connection
{
public:
    Connection(CURLM* multi, OpenSockets& sockets, std::shared_ptr<HttpTransfer> transfer)
        : _multi(multi),
          _sockets(sockets),
          _curl(curl_easy_init()),
          _transfer(std::move(transfer))
    {
        for (const std::string& header : _transfer->Headers)
            _headers = curl_slist_append(_headers, header.c_str());
        Set(CURLOPT_URL, _transfer->Url.c_str());
        Set(CURLOPT_HTTPHEADER, _headers);
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        // A proxy would look for the server on its own machine, and could read what plain HTTP carries.
        if (std::regex_search(ServerOf(_transfer->Url, {}), std::regex(R"( (localhost|\[::1\]|127[\d.]*) )")))
            Set(CURLOPT_PROXY, "");
        SetBody();
        SetPinnedKey();
        Set(CURLOPT_FOLLOWLOCATION, long(_transfer->FollowsRedirects));
        Set(CURLOPT_HEADERFUNCTION, &Connection::OnHeader);
        Set(CURLOPT_HEADERDATA, this);
        Set(CURLOPT_MAXREDIRS, 10L);
        Set(CURLOPT_ACCEPT_ENCODING, "");
        Set(CURLOPT_TIMEOUT_MS, long(_transfer->TimeLimit * 1000));
        Set(CURLOPT_CONNECTTIMEOUT_MS, long(_transfer->IdleTimeLimit * 1000));
        Set(CURLOPT_PREREQFUNCTION, &Connection::OnConnected);
        Set(CURLOPT_PREREQDATA, this);
        Set(CURLOPT_LOW_SPEED_LIMIT, 1L);
        Set(CURLOPT_LOW_SPEED_TIME, long(_transfer->IdleTimeLimit));
        Set(CURLOPT_MAXAGE_CONN, OpenSockets::KeptSeconds);
        _sockets.Watch(_curl);
        // With HTTP/2, new requests would join one that still waits on a dead connection.
        Set(CURLOPT_HTTP_VERSION, long(CURL_HTTP_VERSION_1_1));
        Set(CURLOPT_NOSIGNAL, 1L);
        // The game must be able to quit while a host name is still being looked up.
        Set(CURLOPT_QUICK_EXIT, 1L);
        Set(CURLOPT_WRITEFUNCTION, &AddBytes);
        Set(CURLOPT_WRITEDATA, _transfer.get());
        Set(CURLOPT_NOPROGRESS, 0L);
        Set(CURLOPT_XFERINFOFUNCTION, &SetProgress);
        Set(CURLOPT_XFERINFODATA, _transfer.get());
        curl_multi_add_handle(_multi, _curl);
    }

    ~Connection()
    {
        curl_multi_remove_handle(_multi, _curl);
        curl_easy_cleanup(_curl);
        curl_slist_free_all(_headers);
    }

    CURL* Handle() const { return _curl; }
    bool IsCancelled() const { return _transfer->IsCancelled; }

    void Finish(CURLcode result)
    {
        long code = 0;
        curl_easy_getinfo(_curl, CURLINFO_RESPONSE_CODE, &code);
        _transfer->Code = int(code);
        // OnHeader has ended the transfer, which is not an error: the redirect's status is the answer.
        if (_hasRefusedRedirect)
            result = CURLE_OK;
        // OnConnected has refused to send the request again.
        if (result == CURLE_ABORTED_BY_CALLBACK)
            result = CURLE_GOT_NOTHING;
        _transfer->Result = ResultOf(result);
        _transfer->Error = result == CURLE_OK ? "" : curl_easy_strerror(result);
        // The library's own text would sound as if the server were at fault.
        long proxyCode = 0;
        curl_easy_getinfo(_curl, CURLINFO_HTTP_CONNECTCODE, &proxyCode);
        if (proxyCode >= 300)
            _transfer->Error = "The proxy has answered with HTTP status " + std::to_string(proxyCode) +
                               "; if this server needs no proxy, name it in no_proxy";
        if (result == CURLE_SSL_PINNEDPUBKEYNOTMATCH)
            _transfer->WrongIssuer = FindIssuer(_curl);
        _transfer->IsDone = true;
    }

private:
    void SetBody()
    {
        const std::string& body = _transfer->RequestBody;
        if (_transfer->Method == HttpMethod::Get && body.empty())
            return;
        Set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(body.size()));
        Set(CURLOPT_POSTFIELDS, body.data());
        if (_transfer->Method == HttpMethod::Get)
            Set(CURLOPT_CUSTOMREQUEST, "GET");
    }

    // Checks the server's key instead of its certificate's issuer and host name.
    void SetPinnedKey()
    {
        if (_transfer->PinnedKey.empty() ||
            curl_easy_setopt(_curl, CURLOPT_PINNEDPUBLICKEY, _transfer->PinnedKey.c_str()) != CURLE_OK)
            return;
        Set(CURLOPT_CERTINFO, 1L);
        Set(CURLOPT_SSL_VERIFYPEER, 0L);
        Set(CURLOPT_SSL_VERIFYHOST, 0L);
    }

    // Called before the request is sent, and again when the library repeats it because the connection has ended without
    // an answer.
    static int OnConnected(void* connection, char*, char*, int, int ownPort)
    {
        auto& self = *static_cast<Connection*>(connection);
        long redirects = 0;
        curl_easy_getinfo(self._curl, CURLINFO_REDIRECT_COUNT, &redirects);
        const bool isRepeated = std::exchange(self._redirects, redirects) == redirects;
        // The server may have carried it out.
        if (isRepeated && !self._hadServerLeft && self._transfer->Method == HttpMethod::Post)
            return CURL_PREREQFUNC_ABORT;
        self._hadServerLeft = self._sockets.HasServerLeft(ownPort);
        // The time limit starts again, because over a slow line, connecting alone can take most of it.
        curl_off_t microseconds = 0;
        curl_easy_getinfo(self._curl, CURLINFO_TOTAL_TIME_T, &microseconds);
        self.Set(CURLOPT_TIMEOUT_MS, long(self._transfer->TimeLimit * 1000 + double(microseconds) / 1000));
        return CURL_PREREQFUNC_OK;
    }

    // Ends the transfer if its headers have no end, or before the library can send headers or a body to another server.
    static size_t OnHeader(const char* bytes, size_t, size_t count, void* connection)
    {
        auto& self = *static_cast<Connection*>(connection);
        if ((self._headersSize += count) > MaxHeadersSize)
            return 0;
        constexpr std::string_view name = "location:";
        const std::string_view line(bytes, count);
        long code = 0;
        curl_easy_getinfo(self._curl, CURLINFO_RESPONSE_CODE, &code);
        const bool carriesSomething = !self._transfer->Headers.empty() || !self._transfer->RequestBody.empty();
        if (!carriesSomething || code / 100 != 3 || !EqualIgnoringCase(line.substr(0, name.size()), name))
            return count;
        const std::string server = ServerOf(self._transfer->Url, {});
        self._hasRefusedRedirect = server.empty() || ServerOf(self._transfer->Url, line.substr(name.size())) != server;
        return self._hasRefusedRedirect ? 0 : count;
    }

    template <class Value>
    void Set(CURLoption option, Value value)
    {
        curl_easy_setopt(_curl, option, value);
    }

    CURLM* _multi;
    OpenSockets& _sockets;
    CURL* _curl;
    curl_slist* _headers = nullptr;
    size_t _headersSize = 0;
    // When the request was last sent: how many redirects had come, and whether the server had already left.
    long _redirects = -1;
    bool _hadServerLeft = false;
    bool _hasRefusedRedirect = false;
    std::shared_ptr<HttpTransfer> _transfer;
};

HttpTransfers::HttpTransfers() : _multi(curl_multi_init()), _thread([this] { RunThread(); }) {}

HttpTransfers::~HttpTransfers()
{
    _isStopping = true;
    curl_multi_wakeup(_multi);
    _thread.join();
    curl_multi_cleanup(_multi);
}

HttpTransfers::ScopedTransfer::ScopedTransfer(
    HttpTransfers& transfers, const HttpRequest& request, std::string pinnedKey)
    : _transfers(transfers),
      _transfer(std::make_shared<HttpTransfer>())
{
    _transfer->Url = request.Url;
    for (const auto& [name, value] : request.Headers)
        _transfer->Headers.push_back(name + ": " + value);
    _transfer->Method = request.Method;
    _transfer->RequestBody = request.Body;
    _transfer->FollowsRedirects = request.FollowsRedirects && pinnedKey.empty();
    _transfer->PinnedKey = std::move(pinnedKey);
    _transfer->TimeLimit = request.TimeLimit;
    _transfer->IdleTimeLimit = request.IdleTimeLimit;
    {
        const std::lock_guard lock(_transfers._mutex);
        _transfers._new.push_back(_transfer);
    }
    curl_multi_wakeup(_transfers._multi);
}

HttpTransfers::ScopedTransfer::~ScopedTransfer()
{
    if (_transfer->IsDone)
        return;
    _transfer->IsCancelled = true;
    curl_multi_wakeup(_transfers._multi);
}

void HttpTransfers::RunThread()
{
    while (!_isStopping)
    {
        _sockets.EndDead();
        StartNew();
        DropCancelled();
        int running = 0;
        curl_multi_perform(_multi, &running);
        EndFinished();
        curl_multi_poll(_multi, nullptr, 0, 1000, nullptr);
    }
    _connections.clear();
}

void HttpTransfers::StartNew()
{
    const std::lock_guard lock(_mutex);
    for (; !_new.empty(); _new.pop_front())
    {
        auto connection = std::make_unique<Connection>(_multi, _sockets, std::move(_new.front()));
        _connections.emplace(connection->Handle(), std::move(connection));
    }
}

void HttpTransfers::DropCancelled()
{
    std::erase_if(_connections, [](const auto& entry) { return entry.second->IsCancelled(); });
}

void HttpTransfers::EndFinished()
{
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(_multi, &left))
    {
        if (message->msg != CURLMSG_DONE)
            continue;
        const auto connection = _connections.extract(message->easy_handle);
        connection.mapped()->Finish(message->data.result);
    }
}
