#include "cloud/documents/DocumentWrite.h"

#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "cloud/teams/TeamRules.h"
#include "cloud/teams/TeamsRoster.h"
#include "cloud/tournament/Rooms.h"
#include "cloud/tournament/TournamentRules.h"

#include <algorithm>

namespace Cloud
{
namespace
{
// Well below the depth that clients can read, even with the levels of the answer around the document.
constexpr size_t MaxDocumentDepth = 64;
// Each field is searched for among all members of the document.
constexpr size_t MaxUpdatedFields = 16;
// Reading and writing a larger document inside a transaction would noticeably delay everybody else.
constexpr size_t MaxUpdatedBytes = 256 * 1024;
// A team counts as several documents. Players who look for a team only see some of them, so nobody may found hundreds.
constexpr size_t CreationsForATeam = 10;

// A huge document counts as several, so that nobody fills the disk with a few hundred of them. A save has some 10 KB.
size_t CreationsFor(size_t size)
{
    return size == 0 ? 0 : 1 + size / (64 * 1024);
}

void CountGrowthOrRefuse(Transaction& transaction, const Document& stored, const std::string& text)
{
    const size_t before = CreationsFor(stored.Text.size());
    const size_t after = CreationsFor(text.size());
    if (after > before)
        transaction.CountCreationOrRefuse(after - before);
}

// Updates the tables from which rosters are built and rooms are chosen.
void UpdateLookupTables(Transaction& transaction, const DocumentPath& path, const std::optional<Json>& body)
{
    if (path.Kind == DocumentKind::Save)
    {
        UpdateRating(transaction, path.Names[1], body ? RatingIn(*body) : std::nullopt);
        if (!body)
            DeleteAccount(transaction, path.Names[1]);
    }
    else if (path.Kind == DocumentKind::Team && path.Names[0] == "teams")
    {
        const auto team = body ? ReadTeam(*body) : std::nullopt;
        UpdateOpenTeam(transaction, path.Names[1], team ? &*team->TeamInfo : nullptr);
    }
    else if (path.Kind == DocumentKind::TournamentRoom)
        UpdateRoomSize(transaction, path.Text, body);
    else if (path.Kind == DocumentKind::Configuration)
        transaction.AddJobMark(TeamsRosterJob);
}

size_t DepthOf(const Json& value)
{
    size_t deepest = 0;
    if (value.IsArray())
        for (const Json& item : value.Items())
            deepest = std::max(deepest, DepthOf(item));
    if (value.IsObject())
        for (const JsonMember& member : value.Members())
            deepest = std::max(deepest, DepthOf(member.Value));
    return deepest + (value.IsArray() || value.IsObject());
}

void CheckDepth(size_t depth)
{
    if (depth > MaxDocumentDepth)
        Refuse(CloudErrorCode::BadRequest, "The document would be nested too deeply.");
}

void CheckField(const std::string& dottedName, const Json& value)
{
    CheckDepth(size_t(std::ranges::count(dottedName, '.')) + 1 + DepthOf(value));
    if (std::ranges::count(Split(dottedName, "."), "") > 0)
        Refuse(CloudErrorCode::BadRequest, "A field has no name.");
}

// Finds a field by a name such as "a.b.c". Creates the objects on the way; a missing field becomes null.
Json& FieldAt(Json& document, const std::string& dottedName)
{
    Json* place = &document;
    for (const std::string& name : Split(dottedName, "."))
    {
        if (!place->IsObject())
            *place = Json::Object();
        const Json* member = place->Find(name);
        place = member ? const_cast<Json*>(member) : &place->Set(name, {});
    }
    return *place;
}

void Increase(Json& field, int64_t by)
{
    int64_t sum = 0;
    if (__builtin_add_overflow(field.IsNull() ? 0 : RequireInteger(field, "The field"), by, &sum))
        Refuse(CloudErrorCode::BadRequest, "The sum is too large.");
    field = sum;
}

// Nothing when the document is not a counter.
std::optional<int64_t> CountIn(const std::optional<Json>& body)
{
    const Json* value = body && body->Members().size() == 1 ? body->Find("Value") : nullptr;
    const auto count = value && value->IsNumber() ? TryParseInt64(value->NumberText()) : std::nullopt;
    return count && *count >= 0 ? count : std::nullopt;
}

void CheckCount(const std::optional<Json>& before, const std::optional<Json>& after, bool isShared)
{
    const auto count = CountIn(after);
    Require(count.has_value(), "A counter is just a \"Value\" from 0 up.");
    const int64_t rise = *count - CountIn(before).value_or(0);
    Require(!isShared || rise == 0 || rise == 1, "Everybody counts himself once.");
}
}

DocumentWrite::DocumentWrite(WriteKind kind, Json request)
    : _kind(kind),
      _request(std::move(request)),
      _path(TextMember(_request, "path"))
{
    if (kind != WriteKind::Increment && HasMember(_request, "revision"))
        _revision = IntegerMember(_request, "revision");
    if (kind == WriteKind::Put)
        CheckDepth(DepthOf(ObjectMember(_request, "body")));
    if (kind == WriteKind::Put && (_path.Kind == DocumentKind::Save || _path.Kind == DocumentKind::Team))
    {
        const Json& body = _request.At("body");
        _whole = WholeDocument{.Text = SerializeDocument(body)};
        if (_path.Kind == DocumentKind::Save)
            _whole->PlayerRating = RatingIn(body);
        else
            _whole->Team = ReadTeam(body);
        _request = {};
    }
    if (kind == WriteKind::Increment)
        CheckField(TextMember(_request, "field"), IntegerMember(_request, "by"));
    if (kind != WriteKind::Update)
        return;
    const auto& fields = ObjectMember(_request, "fields").Members();
    if (fields.size() > MaxUpdatedFields)
        Refuse(CloudErrorCode::BadRequest, "An update has at most 16 fields.");
    for (const auto& [name, value] : fields)
        CheckField(name, value);
}

Answer DocumentWrite::Apply(Transaction& transaction, const Caller& caller) const
{
    CheckRights(transaction, caller);
    const Document stored = transaction.Get(_path.Text);
    if (_revision && *_revision != stored.Revision)
        return Conflict(stored);
    if (_path.Kind == DocumentKind::Team)
        return StoreTeam(transaction, caller, stored);
    if (_whole)
        return StoreSave(transaction, stored);

    std::optional<Json> body = NewBody(stored);
    if (_path.Kind == DocumentKind::PassedLevels)
        CheckCount(stored.Body(), body, transaction.Options.HasOtherPlayers && !transaction.Options.IsTestMode);
    else if (_path.Names[0] == "tree")
        body = ApplyTournamentWrite(transaction, _path, _kind == WriteKind::Put, stored.Body(), body);
    const std::string text = body ? SerializeDocument(*body) : "";
    CountGrowthOrRefuse(transaction, stored, text);
    UpdateLookupTables(transaction, _path, body);
    return Answer().Add("revision", transaction.StoreText(_path.Text, text));
}

Answer DocumentWrite::Conflict(const Document& stored)
{
    return Answer(409)
        .Add("error", "Conflict")
        .Add("reason", "The document has changed meanwhile.")
        .Add("revision", stored.Revision)
        .AddRawJson("body", stored.TextOrNull());
}

Answer DocumentWrite::StoreSave(Transaction& transaction, const Document& stored) const
{
    // Nobody could sign in to find this game again.
    if (!stored.Exists() && transaction.Run("SELECT 1 FROM accounts WHERE user_id = $1", {_path.Names[1]}).empty())
        Refuse(CloudErrorCode::SignedOut, "This account was deleted.");
    CountGrowthOrRefuse(transaction, stored, _whole->Text);
    UpdateRating(transaction, _path.Names[1], _whole->PlayerRating);
    return Answer().Add("revision", transaction.StoreText(_path.Text, _whole->Text));
}

Answer DocumentWrite::StoreTeam(Transaction& transaction, const Caller& caller, const Document& stored) const
{
    Require(!_whole || _whole->Team, "A team has its known fields with their types, and no others.");
    const auto before = stored.Exists() ? std::optional(ReadRecord<TeamRecord>(stored.Text)) : std::nullopt;
    const TeamRecord* after = _whole ? &*_whole->Team : nullptr;
    CheckTeamWrite(before ? &*before : nullptr, after, {caller.UserId, ReadTeamLimits(transaction), transaction.Now});
    if (after && !before)
        transaction.CountCreationOrRefuse(CreationsForATeam);
    if (_path.Names[0] == "teams")
        UpdateOpenTeam(transaction, _path.Names[1], after ? &*after->TeamInfo : nullptr);
    return Answer().Add("revision", transaction.StoreText(_path.Text, _whole ? _whole->Text : ""));
}

void DocumentWrite::CheckRights(Transaction& transaction, const Caller& caller) const
{
    RequireSession(caller);
    Require(MayRead(transaction, caller, _path), "This document is not yours.");
    switch (_path.Kind)
    {
    case DocumentKind::Save:
        return Require(_kind != WriteKind::Increment, "Nothing is counted in a save.");
    case DocumentKind::Team:
        Require(caller.HasAccount(), "Only accounts take part in teams.");
        return Require(
            _revision && _kind != WriteKind::Update, "A team is written whole, with the revision that was read.");
    case DocumentKind::TournamentSettings:
    case DocumentKind::WeekMeta:
        return Require(transaction.Options.IsTestMode, "Only a server in test mode lets players change the week.");
    case DocumentKind::PassedLevels:
    case DocumentKind::TournamentUser:
        return;
    default:
        Require(false, "Players do not write this document.");
    }
}

std::optional<Json> DocumentWrite::NewBody(const Document& stored) const
{
    if (_kind == WriteKind::Put)
        return _request.At("body");
    if (_kind == WriteKind::Delete)
        return std::nullopt;
    if (stored.Text.size() > MaxUpdatedBytes)
        Refuse(CloudErrorCode::TooLarge, "A document of more than 256 KB is only written whole.");
    std::optional<Json> body = stored.Body();
    if (!body)
        Refuse(CloudErrorCode::NotFound, "There is no such document.");
    if (_kind == WriteKind::Increment)
        Increase(FieldAt(*body, TextMember(_request, "field")), IntegerMember(_request, "by"));
    else
        for (const auto& [name, value] : _request.At("fields").Members())
            FieldAt(*body, name) = value;
    return body;
}

int64_t WriteDocument(Transaction& transaction, const DocumentPath& path, const std::optional<Json>& body)
{
    UpdateLookupTables(transaction, path, body);
    return transaction.Store(path.Text, body);
}

void FinishDeletions(const Transact& transact)
{
    for (std::string last;;)
    {
        // For a join, PostgreSQL would read all documents each time.
        const auto accounts = RunAlone(
            transact,
            "SELECT user_id, (SELECT path FROM documents WHERE path = 'users/' || user_id AND body IS NULL)"
            " FROM accounts WHERE user_id > $1 ORDER BY user_id LIMIT 100",
            {last});
        if (accounts.empty())
            return;
        last = accounts.back()[0];
        for (const SqlRow& account : accounts)
            if (!account[1].empty())
                transact([&](Transaction& transaction)
                         { WriteDocument(transaction, DocumentPath(account[1]), std::nullopt); });
    }
}
}
