#pragma once

#include "engine/drawing/Graphic.h"
#include "engine/drawing/text/TextLayout.h"

#include <string>

// Shows a text in the area of its node.
class Label : public Graphic
{
public:
    Label() = default;
    explicit Label(std::string text, const TextStyle& style = {}, Color color = {})
        : Graphic(color),
          _text(std::move(text)),
          _style(style)
    {
    }

    const std::string& Text() const { return _text; }
    void SetText(std::string text)
    {
        if (text == _text)
            return;
        Set(_text, std::move(text));
        // The parent may arrange other nodes by the length of the text.
        if (Node* parent = GetNode().Parent())
            parent->RequestArrange();
    }
    const TextStyle& Style() const { return _style; }
    void SetStyle(const TextStyle& style) { Set(_style, style); }
    void SetAlign(AlignX x, AlignY y = AlignY::Middle)
    {
        Set(_alignX, x);
        Set(_alignY, y);
    }
    void SetFit(TextFit fit) { Set(_fit, fit); }
    // For texts that players write: tags are shown as they are, and a word longer than a line is broken.
    void SetPlain(bool isPlain) { Set(_isPlain, isPlain); }
    // A rim around the letters.
    void SetOutline(float width, Color color)
    {
        Set(_outline, width);
        Set(_outlineColor, color);
    }

    // The text as it is currently laid out in the node's area.
    const TextLayout& Layout();
    // What the text would need at its full size: in one line, or in lines of at most this width.
    Vec2 PreferredSize(float width = INFINITY) const;

    void Draw(Canvas& canvas) override;

private:
    std::string _text;
    TextStyle _style;
    AlignX _alignX = AlignX::Center;
    AlignY _alignY = AlignY::Middle;
    TextFit _fit = TextFit::Label;
    bool _isPlain = false;
    float _outline = 0;
    Color _outlineColor;

    Service<Fonts> _fonts;
    TextLayout _layout;
    // What the layout was made for.
    std::string _layoutText;
    TextStyle _layoutStyle;
    TextBox _layoutBox;
};
