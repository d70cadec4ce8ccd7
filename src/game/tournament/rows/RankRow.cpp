#include "game/tournament/rows/RankRow.h"

#include "base/math/Arithmetic.h"
#include "game/profile/AvatarView.h"
#include "game/profile/UserProfileProvider.h"
#include "kit/texts/LocalizedText.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

std::string PlaceText(int place)
{
    const std::string text = std::to_string(place);
    if (text.size() < 4 || text.size() > 9)
        return text;
    const bool isMillions = text.size() > 6;
    const int tenths = RoundToInt(float(place) / (isMillions ? 1e6f : 1e3f) * 10);
    return std::to_string(tenths / 10) + "." + std::to_string(tenths % 10) + (isMillions ? "M" : "K");
}

RankRow& RankRow::Build(Node& parent, float roomForMore, std::string scoreIcon)
{
    Node& node = AddCard(parent, Place::TopRow(Height)).GetNode();
    auto& row = node.Add<RankRow>();
    row._medal = AddImage(node, Place::Left({100, 100}, 18, Lift), "items/medal-1");
    row._place = AddLabel(node, Place::Left({124, 64}, 8, Lift), Style::Counter);
    row._place->GetNode().SetName("Place");
    row._avatar = AvatarView::Build(node, Place::Left({92, 92}, 136, Lift));
    row._name = AddLabel(
        node, Place::Fill(252, 0, ScoreWidth + roomForMore, 2 * Lift), Style::RowLabel, "", Colors::Ink, AlignX::Left);
    row._name->GetNode().SetName("Name");
    AddImage(node, Place::Right({60, 60}, ScoreWidth - 64, Lift), std::move(scoreIcon));
    row._score = AddLabel(node, Place::Right({136, 64}, 32, Lift), Style::Counter, "", Colors::Ink, AlignX::Right);
    row._score->GetNode().SetName("Score");
    return row;
}

void RankRow::Construct()
{
    _userProfileProvider->OnProfileChangedEvent.Add(this, &RankRow::OnProfileChanged);
}

void RankRow::SetPlaceText(int place)
{
    const bool hasMedal = place >= 1 && place <= 3;
    _medal->GetNode().SetActive(hasMedal);
    if (hasMedal)
        _medal->SetPicture("items/medal-" + std::to_string(place));
    _place->GetNode().SetActive(!hasMedal);
    _place->SetText(PlaceText(place));
}

void RankRow::SetOwn(bool isPlayer)
{
    Find<Image>()->SetPicture(isPlayer ? "panels/card-gold" : "panels/card");
    _name->SetStyle(isPlayer ? Style::TileNumber : Style::RowLabel);
}

void RankRow::SetName(std::string_view name)
{
    _showsOwnProfile = false;
    SetUntrustedName(*_name, name);
}

void RankRow::ShowOwnProfile()
{
    _showsOwnProfile = true;
    OnProfileChanged();
}

void RankRow::OnProfileChanged()
{
    if (!_showsOwnProfile)
        return;
    const UserProfile& profile = _userProfileProvider->GetUserProfile();
    SetUntrustedName(*_name, profile.Name);
    _avatar->UpdateView(profile.Avatar);
}

void RankRow::SetScore(int64_t score)
{
    constexpr int64_t million = 1'000'000;
    if (score < million / 10)
        return SetText(*_score, Phrase::Number(std::max<int64_t>(score, 0)));
    // The box has room for six digits without separators, but not for more.
    SetText(
        *_score,
        score < million ? std::to_string(score) : std::to_string(std::min<int64_t>(score / million, 9999)) + "M");
}
