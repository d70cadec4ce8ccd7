#include "game/tournament/page/TournamentRosterElementView.h"

#include "base/hashes/Hashes.h"
#include "base/text/Format.h"
#include "engine/controls/Button.h"
#include "game/profile/AvatarView.h"
#include "game/tournament/rows/RankList.h"
#include "game/tournament/rows/RankRow.h"
#include "game/tournament/TournamentGameConfig.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/Shapes.h"

TournamentRosterElementView& TournamentRosterElementView::Build(Node& parent)
{
    Node& node = RankRow::Build(parent, 196).GetNode();
    node.Add<Button>();
    auto& view = node.Add<TournamentRosterElementView>();
    const auto add = [&](float size, float right, const char* name) -> Image&
    {
        Place place = Place::Right({size, size}, RankRow::ScoreWidth + right, RankRow::Lift);
        place.Pivot = {0.5f, 0.5f};
        Image& image = AddImage(node, place, "");
        image.GetNode().SetName(name);
        image.SetKeepsProportions(true);
        return image;
    };
    view._prizeImage = add(88, 52, "Prize");
    view._trophyImage = add(56, 132, "League");
    view._arrowImage = add(36, 174, "Arrow");
    return view;
}

void TournamentRosterElementView::Setup(const TournamentRosterEntry& entry)
{
    RankRow& row = *Find<RankRow>();
    row.SetPlaceText(entry.Place);
    row.SetOwn(entry.IsPlayer);
    row.SetScore(entry.Snapshot.Score);
    if (entry.IsPlayer)
        row.ShowOwnProfile();
    else
    {
        row.SetName(GetRivalName(entry));
        row.Avatar().UpdateView({.Id = entry.Snapshot.Avatar.Id});
    }
    _prizeImage->SetPicture(TournamentGameConfig::GetPrizeSprite(entry.RewardType));
    SetLeagueChange(entry.ChangeType, entry.CurrentLeague, entry.MaxLeague);
}

std::string TournamentRosterElementView::GetRivalName(const TournamentRosterEntry& entry) const
{
    if (entry.Snapshot.IsNameHidden)
        return GetHiddenPlayerName(entry.UserId);
    return ReadableName(entry.Snapshot.Name, *_texts, *_translitService);
}

std::string TournamentRosterElementView::GetHiddenPlayerName(const std::string& userId) const
{
    const std::string digits = Format("{0:D4}", GetStableDigits(userId));
    if (_texts->HasLocalizedString(TournamentConsts::HiddenPlayerNameLocalizationKey))
        return _texts->LocalizedString(TournamentConsts::HiddenPlayerNameLocalizationKey, digits);
    for (const auto& [locale, format] : TournamentConsts::HiddenPlayerNameFallback)
        if (locale == _texts->GetLocaleName())
            return Format(format, digits);
    return Format(TournamentConsts::HiddenPlayerNameFallback[0].second, digits);
}

int TournamentRosterElementView::GetStableDigits(const std::string& userId)
{
    return userId.empty() ? 0 : int(GetFnv1a(userId) % 10'000);
}

void TournamentRosterElementView::SetLeagueChange(LeagueChangeType type, int currentLeague, int maxLeague)
{
    const int league = currentLeague + int(type);
    const bool isShown = type != LeagueChangeType::None && league >= 0 && league <= maxLeague;
    _trophyImage->GetNode().SetActive(isShown);
    _arrowImage->GetNode().SetActive(isShown);
    if (!isShown)
        return;
    const bool isUp = type == LeagueChangeType::Up;
    _trophyImage->SetPicture(TournamentGameConfig::GetTrophySprite(league));
    _arrowImage->SetPicture(isUp ? TournamentGameConfig::ArrowUpSprite : TournamentGameConfig::ArrowDownSprite);
    _arrowImage->SetColor(TournamentGameConfig::GetArrowColor(isUp));
}

Node& TournamentRosterElementView::Prize() const
{
    return _prizeImage->GetNode();
}

Sequence TournamentRosterElementView::AnimatePunchPrize()
{
    Sequence sequence;
    return sequence
        .AppendCallback(_sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::BingoBallHide); })
        .Append(Tween::PunchScale(Prize(), 0.2f, 0.4f))
        .AppendInterval(0.75f);
}
