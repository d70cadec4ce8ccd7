#include "kit/widgets/controls/ButtonLook.h"

#include "kit/look/Colors.h"
#include "kit/look/Motion.h"

void ButtonLook::OnCreate()
{
    Find<Button>()->OnLookChange.Add(this, &ButtonLook::OnLookChange);
    Show(false);
}

void ButtonLook::SetPanels(Panels panels)
{
    _panels = std::move(panels);
    Show(false);
}

void ButtonLook::SetLooksDisabled(bool looksOff)
{
    if (std::exchange(_looksDisabled, looksOff) != looksOff)
        Show(false);
}

void ButtonLook::SetText(Phrase phrase)
{
    ::SetText(*_face->Find<Caption>()->Text(), std::move(phrase));
}

void ButtonLook::SetPicture(std::string picture)
{
    _face->Find<Caption>()->Picture()->SetPicture(std::move(picture));
    _face->RequestArrange();
}

void ButtonLook::Show(bool isAnimated)
{
    const auto* button = Find<Button>();
    const bool isOff = (_looksDisabled || !button->IsInteractable()) && !_panels.Off.empty();
    const bool isDown = button->IsDown() && !isOff && !_panels.Down.empty();
    Find<Image>()->SetPicture(isOff ? _panels.Off : isDown ? _panels.Down : _panels.Up);
    SetFaded(isOff);

    // How much lower the upper edge of a pressed panel is.
    const float depth = isDown ? _panels.Lip - 2 : 0;
    const Vec2 place{0, _panels.Lip / 2 - depth};
    if (!isAnimated || isDown == _isSunk)
        _face->SetPosition(place);
    else
    {
        _sinking.Kill();
        _sinking = Tween::Move(_face, place, isDown ? Motion::Press : Motion::Release)
                       .SetEase(isDown ? Ease::OutQuad : Ease::OutBack);
    }
    _isSunk = isDown;
}

void ButtonLook::SetFaded(bool isFaded)
{
    if (isFaded != _originalColors.empty())
        return;
    for (const OriginalColor& original : std::exchange(_originalColors, {}))
        if (original.Target)
            original.Target->SetColor(original.Normal);
    if (!isFaded)
        return;
    for (Graphic* graphic : _face->FindAllInSubtree<Graphic>())
    {
        _originalColors.push_back({graphic, graphic->GetColor()});
        const auto* image = dynamic_cast<Image*>(graphic);
        const bool isColored = image && !image->PictureName().starts_with("glyphs/");
        graphic->SetColor(isColored ? graphic->GetColor().WithAlpha(0.55f) : Colors::TextOnGrey);
    }
}
