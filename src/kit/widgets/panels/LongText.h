#pragma once

#include "engine/controls/ScrollView.h"
#include "kit/widgets/Shapes.h"

#include <string>
#include <vector>

// Shows thousands of lines of text, such as a document or a log. Only visible lines have a label.
class LongText : public Component
{
public:
    LongText(const TextStyle& style, Color color) : _style(style), _color(color) {}

    const std::string& Text() const { return _text; }
    // Keeps the scroll position, as far as the new text is long enough.
    void SetText(std::string text);
    void SetStyle(const TextStyle& style);
    bool IsAtEnd() const;
    void ScrollToStart() { Find<ScrollView>()->SetVerticalPosition(1); }
    void ScrollToEnd() { Find<ScrollView>()->SetVerticalPosition(0); }

    void OnCreate() override;
    void OnResize() override { BreakLines(); }

private:
    struct Line
    {
        std::string Text;
        float Indent = 0;
    };

    void BreakLines();
    void ShowLines();
    float LineHeight() const { return _style.Size * _style.LineSpacing; }

    TextStyle _style;
    Color _color;
    std::string _text;
    std::vector<Line> _lines;
    std::vector<Ref<Label>> _labels;
};

LongText& AddLongText(Node& parent, const Place& place, const TextStyle& style, Color color = Colors::Ink);
