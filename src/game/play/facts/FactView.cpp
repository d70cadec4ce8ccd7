#include "game/play/facts/FactView.h"

#include "base/text/Letters.h"
#include "engine/controls/ClickArea.h"
#include "game/play/facts/FactInfoDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/PressLook.h"

#include <algorithm>

namespace
{
constexpr size_t MaxShortMessageChars = 160;
constexpr float FactFadeSeconds = 0.3f;
// The card rises a little while it fades in.
constexpr float HideYOffset = -48;
constexpr float MinHeight = 216;
// Around the text: the title above it, and the edge of the card.
constexpr float HeightBesideText = 120;
}

void FactView::LayOut(FactView& view)
{
    view._content = view.GetNode().AddNode("Content");
    Node& card = AddCard(*view._content, Place::Fill()).GetNode();
    card.Add<ClickArea>().OnClick.Add(&view, &FactView::OnExpandAction);
    card.Add<PressLook>(card);
    view._packBackgroundImage = AddImage(card, Place::TopLeft({144, 144}, 32, 32), "panels/plain");
    view._packIconImage = AddImage(view._packBackgroundImage->GetNode(), Place::Center({112, 112}), "");
    view._titleText =
        AddLabel(card, Place::TopRow(44, 34, 208, 40), Style::CardTitle, "", Colors::TextCoral, AlignX::Left);
    view._factMessageText =
        AddLabel(card, Place::Fill(208, 86, 40, 34), Style::CardText, "", Colors::Ink, AlignX::Left);
    view._factMessageText->SetAlign(AlignX::Left, AlignY::Top);
    view._factMessageText->SetFit(TextFit::Paragraph);
}

void FactView::InitializeView()
{
    _isRated = false;
    _factMessage.clear();
    _content->SetOpacity(0);
    GetNode().SetActive(false);
}

void FactView::Setup(std::string factMessage, Phrase title, std::string icon, Color color)
{
    _factMessage = std::move(factMessage);
    _icon = std::move(icon);
    _color = color;
    SetText(*_titleText, std::move(title));
    _factMessageText->SetText(CreateShortFactMessage(_factMessage, _texts->LocalizedString("Facts.Short")));
    _packIconImage->SetPicture(_icon);
    _packBackgroundImage->SetColor(Colors::TileOf(color));

    const Vec2 size = GetNode().Size();
    const float textHeight = _factMessageText->PreferredSize(size.X - 248).Y;
    GetNode().SetSize({size.X, std::max(MinHeight, textHeight + HeightBesideText)});
}

std::string FactView::CreateShortFactMessage(std::string_view fullFactMessage, std::string_view ending)
{
    std::string text;
    size_t count = 0;
    while (!fullFactMessage.empty())
    {
        const char32_t letter = TakeLetter(fullFactMessage);
        if (count++ >= MaxShortMessageChars && (letter == U' ' || letter == U'\n'))
            return text.append(ending);
        AppendLetter(text, letter);
    }
    return text;
}

Sequence FactView::PlayToggleAnimation(bool isShown)
{
    Sequence sequence;
    GetNode().SetActive(IsFactsEnabled());
    if (!IsFactsEnabled())
        return sequence;
    _content->SetPosition({0, isShown ? HideYOffset : 0});
    return sequence.Append(Tween::Fade(_content, isShown ? 1 : 0, FactFadeSeconds))
        .Join(Tween::MoveY(_content, isShown ? 0 : HideYOffset, FactFadeSeconds).SetEase(Ease::OutQuad));
}

void FactView::OnExpandAction()
{
    if (IsFactExists())
        ExpandAction(_factMessage, _icon, _color);
}

void FactView::ExpandAction(const std::string& factMessage, const std::string& icon, Color color)
{
    Tween::Fade(_content, 0, FactFadeSeconds);
    auto& dialog = _dialogs->ShowDialogWithStayBanner<FactInfoDialogController>();
    dialog.SetupDialog(factMessage, icon, color, _isRated, {this, &FactView::OnRated});
    dialog.OnClosed.Add(this, &FactView::OnDialogClosed);
}

void FactView::OnDialogClosed()
{
    Tween::Fade(_content, 1, FactFadeSeconds);
}
