#include "game/daily/starday/dialog/StarDayInfoView.h"

#include "base/text/Letters.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr int PreviewLetters = 5;
constexpr float PreviewSlot = 128;
constexpr float StarDayPageSeconds = 0.3f;

// From the middle of the picture.
float PreviewSlotX(int index)
{
    return (PreviewSlot + 8) * float(index - PreviewLetters / 2);
}

// Adds a page with a water tile above its text. Returns the tile, which is for the picture.
Node& AddStarDayPage(Node& pages, float x, const char* text)
{
    Node& page = pages.AddNode("Page", Place::Center(StarDayInfoView::PageSize, {x, 0}));
    AddParagraph(page, Place::Bottom({776, 168}), text);
    return AddImage(page, Place::Top({808, 400}, 8), "panels/plain", Colors::Lagoon).GetNode();
}

Node& AddPreviewSlot(Node& water, int index, const char* picture)
{
    return AddImage(water, Place::Bottom({PreviewSlot, PreviewSlot}, 56, PreviewSlotX(index)), picture).GetNode();
}

Label& AddPreviewLetter(Node& slot)
{
    return AddLabel(slot, Place::Fill(0, 0, 0, 6), Style::SlotLetter(PreviewSlot), "", Colors::White);
}
}

StarDayInfoView& StarDayInfoView::Build(Node& parent)
{
    Node& root = parent.AddNode("StarDayInfo", Place::Center(PageSize));
    auto& view = root.Add<StarDayInfoView>();

    Node& stars = AddStarDayPage(root, 0, "Event.StarDay.Tutorial.Stars");
    AddImage(stars, Place::Top({260, 260}, -16, PreviewSlotX(0)), "glyphs/glow", Colors::Glow);
    AddImage(stars, Place::Top({160, 160}, 32, PreviewSlotX(0)), "icons/hint-starfish");
    view._previewFirstCharacter = AddPreviewLetter(AddPreviewSlot(stars, 0, "panels/slot-hinted"));
    for (int i = 1; i < PreviewLetters; ++i)
    {
        AddImage(AddPreviewSlot(stars, i, "panels/slot-empty"), Place::Fill(16, 16, 16, 16), "icons/star");
        // Sparks show the path on which the stars have flown.
        const float size = 64 - 6 * float(i);
        const float top = 56 + 12 * float((i - 1) * (i - 1));
        AddImage(stars, Place::Top({size, size}, top, PreviewSlotX(i)), "glyphs/spark", Colors::Glow);
    }

    Node& coins = AddStarDayPage(root, PageSize.X, "Event.StarDay.Tutorial.Coins");
    for (int i = 0; i < PreviewLetters; ++i)
    {
        view._previewResultCharacters.emplace_back(AddPreviewLetter(AddPreviewSlot(coins, i, "panels/slot-found")));
        if (i > 0)
            AddImage(coins, Place::Top({88, 88}, 128 - 24 * float(i), PreviewSlotX(i)), "icons/coin");
    }
    return view;
}

void StarDayInfoView::Setup()
{
    const std::u32string word = ToLetters(ToUpper(_texts->LocalizedString("Ruvuvovod.Tutorial.FindWord")));
    _previewFirstCharacter->SetText(FromLetters(word.substr(0, 1)));
    for (size_t i = 0; i < _previewResultCharacters.size(); ++i)
        _previewResultCharacters[i]->SetText(i < word.size() ? FromLetters(word.substr(i, 1)) : "");
}

void StarDayInfoView::ResetPosition()
{
    GetNode().SetPosition({});
    GetNode().Children().front()->SetActive(true);
    GetNode().Children().back()->SetActive(false);
}

Tween StarDayInfoView::MoveNextPosition()
{
    GetNode().Children().back()->SetActive(true);
    return Tween::MoveX(this, -PageSize.X, StarDayPageSeconds)
        .OnComplete(this, [](StarDayInfoView& self) { self.GetNode().Children().front()->SetActive(false); });
}
