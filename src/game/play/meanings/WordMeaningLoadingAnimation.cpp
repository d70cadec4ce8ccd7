#include "game/play/meanings/WordMeaningLoadingAnimation.h"

#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/Shapes.h"

#include <cmath>

namespace
{
constexpr float LoupeRadius = 32;
constexpr float LoupePeriod = 1;
constexpr Vec2 LoupeStart{36, 0};
constexpr int MaxDots = 3;
constexpr float DotInterval = 0.5f;
constexpr float LoupeFullTurn = 6.2831853f;
}

WordMeaningLoadingAnimation& WordMeaningLoadingAnimation::Build(Node& parent)
{
    Node& root = parent.AddNode("Loading");
    auto& animation = root.Add<WordMeaningLoadingAnimation>();
    Image& book = AddImage(root, Place::Top({176, 176}, 40), "icons/book");
    animation._loupe =
        AddImage(book.GetNode(), Place::Center({128, 128}, LoupeStart), "glyphs/search", Colors::Deep).GetNode();
    animation._text = AddLabel(root, Place::Top({800, 64}, 272), Style::Body, "", Colors::Ink, AlignX::Left);
    return animation;
}

void WordMeaningLoadingAnimation::OnEnable()
{
    _time = 0;
    _baseText = _texts->LocalizedString("WordMeaning.Loading");
    // Reserve the width for all dots, so that the text does not move when they appear.
    _text->SetText(_baseText + std::string(MaxDots, '.'));
    _text->GetNode().SetSize({std::ceil(_text->PreferredSize().X), _text->GetNode().Size().Y});
    Apply();
}

void WordMeaningLoadingAnimation::OnUpdate(float seconds)
{
    _time += seconds;
    Apply();
}

void WordMeaningLoadingAnimation::Apply()
{
    const float angle = _time / LoupePeriod * LoupeFullTurn;
    _loupe->SetPosition(LoupeStart + Vec2{std::sin(angle), std::cos(angle) - 1} * LoupeRadius);
    const int dots = int(_time / DotInterval) % (MaxDots + 1);
    _text->SetText(_baseText + std::string(size_t(dots), '.'));
}
