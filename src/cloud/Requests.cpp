#include "cloud/Requests.h"

#include "base/text/Uri.h"
#include "cloud/accounts/AccountRequest.h"
#include "cloud/accounts/Secrets.h"
#include "cloud/documents/DocumentWrite.h"
#include "cloud/reports/Reports.h"
#include "cloud/tournament/Weeks.h"

namespace Cloud
{
namespace
{
// With more than this, some would wait longer than their clients do.
constexpr size_t MaxWaitingRequests = 20'000;
// A smaller report counts as this much, because the number of stored reports is limited as well.
constexpr size_t LeastReportBytes = 1024;

constexpr std::pair<std::string_view, WriteKind> Writes[] = {
    {"put", WriteKind::Put},
    {"delete", WriteKind::Delete},
    {"update", WriteKind::Update},
    {"increment", WriteKind::Increment}};

std::string TokenOf(std::string_view authorization)
{
    constexpr std::string_view scheme = "Bearer ";
    return std::string(authorization.starts_with(scheme) ? authorization.substr(scheme.size()) : "");
}

Answer ReadDocument(Transaction& transaction, const Caller& caller, const DocumentPath& path)
{
    Require(MayRead(transaction, caller, path), "This document is not yours.");
    const Document document = transaction.Get(path.Text);
    return Answer().Add("revision", document.Revision).AddRawJson("body", document.TextOrNull());
}
}

void Requests::Handle(const CloudRequest& request, CloudReply reply)
{
    const Call call{request.Address, TokenOf(request.Authorization), std::move(reply)};
    try
    {
        TakeOrRefuse(call, Allowance::Requests);
        TakeOrRefuse(call, Allowance::Bytes, request.Body.size() + request.DroppedBytes);
        TakeOrRefuse(call, Allowance::WorkTicks, 0);
        if (request.Path.starts_with("/v1/account"))
            TakeOrRefuse(call, Allowance::SignIns);
        if (_database.IsFullFor(call.Address, MaxWaitingRequests))
            Refuse(CloudErrorCode::Unavailable, "Too many requests are waiting.");
        Route(request, call);
    }
    catch (const std::exception&)
    {
        Send(call, RefusalFor(std::current_exception()));
    }
}

void Requests::Route(const CloudRequest& request, const Call& call)
{
    const std::string_view target = request.Path;
    const std::string_view path = target.substr(0, target.find('?'));
    const bool isPost = request.Method == "POST";
    if (isPost && (path == "/event" || path == "/events/"))
        return KeepReports(request, call);
    if (request.DroppedBytes > 0 || request.Body.size() > MaxCloudBytes)
        Refuse(CloudErrorCode::TooLarge, "A request has at most 1 MB.");
    if (isPost && path.starts_with("/v1/"))
        return RunOperation(path.substr(4), ReadRequest(request.Body), call);
    if (isPost && (path == "/recount" || path == "/recount/"))
        return Recount(target.substr(std::min(path.size() + 1, target.size())), call);
    // The server does not know where an address is. With an empty answer, the game uses its own guess.
    if (request.Method == "GET" && path == "/api/v1/user-lookup")
        return Send(call, Answer().Add("country", ""));
    Refuse(CloudErrorCode::BadRequest, "There is no such operation.");
}

void Requests::RunOperation(std::string_view name, Json body, const Call& call)
{
    const std::string& token = call.Token;
    if (name == "get")
        return Transact(
            call, [token, path = DocumentPath(TextMember(body, "path"))](Transaction& transaction)
            { return ReadDocument(transaction, FindCaller(transaction, token), path); });
    for (const auto& [operation, kind] : Writes)
        if (name == operation)
        {
            DocumentWrite write(kind, std::move(body));
            const bool isContested = write.IsContested();
            if (write.IsShared())
                TakeOrRefuse(call, Allowance::SharedBytes, write.SharedBytes());
            return Transact(
                call, [token, write = std::move(write)](Transaction& transaction)
                { return write.Apply(transaction, FindCaller(transaction, token)); }, isContested);
        }
    if (name == "listen")
        return _listeners.Add(
            body, call.Address, token, _options.UtcNow(),
            [this, call](Answer answer) { Send(call, std::move(answer)); });
    if (name == "anonymous")
        return Transact(call, [body](Transaction& transaction) { return SignInAnonymously(transaction, body); });
    if (name == "signIn")
        return Transact(call, [token, body](Transaction& transaction) { return SignIn(transaction, token, body); });
    if (name == "account")
        return OpenAccount(std::make_shared<AccountRequest>(body), call);
    Refuse(CloudErrorCode::BadRequest, "There is no such operation.");
}

void Requests::OpenAccount(std::shared_ptr<AccountRequest> account, const Call& call)
{
    _limits.CheckGuesses(call.Address, account->NameKey(), _options.UtcNow());
    const auto check = [this, account, call](bool isDropped)
    {
        try
        {
            if (isDropped)
                Refuse(CloudErrorCode::Unavailable, "Too many are signing in just now.");
            CheckPhrase(account, call);
        }
        catch (const std::exception&)
        {
            Send(call, RefusalFor(std::current_exception()));
        }
    };
    _database.Add(
        {[account](Transaction& transaction) { account->FindAccount(transaction); },
         [this, call, check](std::exception_ptr failure)
         { failure ? Send(call, RefusalFor(failure)) : _hashWorkers.Add({check, call.Address}); }, call.Address});
}

void Requests::CheckPhrase(const std::shared_ptr<AccountRequest>& account, const Call& call)
{
    const bool isRight = account->CheckPhrase(_options.IsHashCheap);
    // Checked again, because several guesses may have been sent at once.
    _limits.CheckGuesses(call.Address, account->NameKey(), _options.UtcNow());
    _limits.CountGuess(call.Address, account->NameKey(), isRight, _options.UtcNow());
    if (!isRight)
        account->RefusePhrase();
    Transact(call, [account](Transaction& transaction) { return account->Admit(transaction); });
}

void Requests::KeepReports(const CloudRequest& request, const Call& call)
{
    // Not TooLarge, because the client would then send the same reports again and again.
    if (request.DroppedBytes > 0 || request.Body.size() > MaxCloudBytes)
        Refuse(CloudErrorCode::BadRequest, "A request has at most 1 MB.");
    std::vector<Report> reports = ReadReports(
        request.Body,
        [&](size_t unpacked) { _limits.Take(call.Address, Allowance::Bytes, unpacked, _options.UtcNow()); });
    size_t bytes = 0;
    for (const Report& report : reports)
        bytes += std::max(report.Text.size(), LeastReportBytes);
    TakeOrRefuse(call, Allowance::Reports, reports.size());
    TakeOrRefuse(call, Allowance::ReportBytes, bytes);
    Transact(
        call, [reports = std::move(reports)](Transaction& transaction)
        { return Answer(201).Add("new", StoreReports(transaction, reports)); });
}

void Requests::Recount(std::string_view query, const Call& call)
{
    Require(
        !_options.OperatorKey.empty() && IsSameSecret(call.Token, _options.OperatorKey),
        "Only the operator finishes a week.");
    Transact(
        call,
        [query = std::string(query)](Transaction& transaction)
        {
            if (query != "root=" + EscapeUri(TournamentRoot(transaction)))
                Refuse(CloudErrorCode::NotFound, "There is no tournament of this name.");
            return FinishWeekNow(transaction);
        });
}

void Requests::Transact(const Call& call, std::function<Answer(Transaction&)> work, bool isContested)
{
    struct Result
    {
        Answer Response;
        size_t CreationsCount = 0;
    };
    const auto result = std::make_shared<Result>();
    const bool mayCreate = _limits.IsAnyLeft(call.Address, Allowance::Creations, _options.UtcNow());
    _database.Add(
        {[result, mayCreate, work = std::move(work)](Transaction& transaction)
         {
             transaction.MayCreate = mayCreate;
             result->Response = work(transaction);
             result->CreationsCount = transaction.CreationsCount;
         },
         [this, call, result](std::exception_ptr failure)
         {
             if (!failure)
                 _limits.Take(call.Address, Allowance::Creations, result->CreationsCount, _options.UtcNow());
             Send(call, failure ? RefusalFor(failure) : std::move(result->Response));
         },
         call.Address, isContested});
}

void Requests::TakeOrRefuse(const Call& call, Allowance what, size_t amount)
{
    _limits.TakeOrRefuse(call.Address, what, amount, _options.UtcNow());
}

void Requests::Send(const Call& call, Answer answer)
{
    const DateTime now = _options.UtcNow();
    _limits.Take(call.Address, Allowance::Bytes, answer.Size(), now);
    call.Reply(answer.Finish(now));
}
}
