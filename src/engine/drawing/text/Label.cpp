#include "engine/drawing/text/Label.h"

#include "engine/drawing/Canvas.h"

const TextLayout& Label::Layout()
{
    const TextBox box{GetNode().Area(), _alignX, _alignY, _fit, _isPlain};
    if (!_fonts || (_layoutText == _text && _layoutStyle == _style && _layoutBox == box))
        return _layout;
    _layout = TextLayout(*_fonts, _text, _style, box);
    _layoutText = _text;
    _layoutStyle = _style;
    _layoutBox = box;
    return _layout;
}

Vec2 Label::PreferredSize(float width) const
{
    if (!_fonts)
        return {};
    const TextFit fit = std::isinf(width) ? TextFit::Free : TextFit::Paragraph;
    const TextBox box{{0, 0, width, INFINITY}, AlignX::Left, AlignY::Top, fit, _isPlain};
    return TextLayout(*_fonts, _text, _style, box).Area.Size();
}

void Label::Draw(Canvas& canvas)
{
    canvas.DrawText(Layout(), GetColor(), _outline, _outlineColor);
}
