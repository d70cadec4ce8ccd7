#include "engine/drawing/text/TextLayout.h"

#include "base/text/Letters.h"
#include "engine/drawing/text/Fonts.h"
#include "engine/drawing/text/TextParts.h"

#include <span>

namespace
{
constexpr float SmallestLabelScale = 0.8f;
// A text that still does not fit is never cut off. It keeps shrinking, down to this part of its size.
constexpr float SmallestScale = 0.3f;
// Half the height of a capital.
constexpr float CapitalMiddle = 0.35f;

bool IsEdited(TextFit fit)
{
    return fit == TextFit::EditedLine || fit == TextFit::EditedLines;
}

using Line = std::span<const TextPart>;

float WidthOf(Line line, float blank)
{
    float width = 0;
    for (size_t i = 0; i < line.size(); ++i)
        width += line[i].Width + (i ? float(line[i].Blanks) * blank : 0);
    return width;
}

// Breaks at blanks so that no line is wider than the limit, as far as its words allow.
std::vector<Line> Break(const std::vector<TextPart>& parts, float blank, float limit)
{
    std::vector<Line> lines;
    size_t start = 0;
    while (start < parts.size())
    {
        size_t end = start + 1;
        size_t lastBreak = 0;
        float width = parts[start].Width;
        for (; end < parts.size() && !parts[end].StartsLine; ++end)
        {
            if (parts[end].Blanks || parts[end].MayStartLine)
                lastBreak = end;
            width += parts[end].Width + float(parts[end].Blanks) * blank;
            if (width > limit && lastBreak)
            {
                end = lastBreak;
                break;
            }
        }
        lines.push_back(Line(parts).subspan(start, end - start));
        start = end;
    }
    return lines;
}

float Widest(const std::vector<Line>& lines, float blank)
{
    float widest = 0;
    for (const Line& line : lines)
        widest = std::max(widest, WidthOf(line, blank));
    return widest;
}

// Breaks into as few lines as the limit allows, and makes them as even as possible.
std::vector<Line> BreakEvenly(const std::vector<TextPart>& parts, float blank, float limit)
{
    std::vector<Line> best = Break(parts, blank, limit);
    const size_t count = best.size();
    while (true)
    {
        const float widest = Widest(best, blank);
        std::vector<Line> narrower = Break(parts, blank, widest - 0.001f);
        if (narrower.size() != count || Widest(narrower, blank) >= widest)
            return best;
        best = std::move(narrower);
    }
}

// Leaves out letters at the end until the rest and "…" have room.
void Shorten(std::vector<TextPart>& parts, Fonts& fonts, FontWeight weight, float blank, float limit)
{
    TextPart end = parts.back();
    end.Text = "…";
    end.Width = fonts.Width(weight, end.Text);
    end.Blanks = 0;
    while (!parts.empty() && WidthOf(parts, blank) + end.Width > limit)
    {
        std::string& text = parts.back().Text;
        size_t last = 0;
        for (std::string_view rest = text; !rest.empty(); TakeSymbol(rest))
            last = text.size() - rest.size();
        text.resize(last);
        if (text.empty())
            parts.pop_back();
        else
            parts.back().Width = fonts.Width(weight, text);
    }
    parts.push_back(end);
}

// Adds the places of the part's letters, and before them those of the line end and the blanks that lead to it. These
// stand at the end of the part before, even if the line is broken there.
void AddLetters(TextLayout& layout, const TextPart& part, Vec2 end, Vec2 start, float blank, Fonts& fonts)
{
    if (part.StartsLine)
        layout.Letters.push_back(end);
    for (int i = 0; i < part.Blanks; ++i)
        layout.Letters.push_back(end + Vec2{float(i) * blank * layout.Size, 0});
    for (std::string_view rest = part.Text; !rest.empty(); TakeLetter(rest))
    {
        const std::string_view before(part.Text.data(), part.Text.size() - rest.size());
        // Some parts of an emoji are wider than the whole.
        const float width = std::min(fonts.Width(layout.Weight, before), part.Width);
        layout.Letters.push_back(start + Vec2{width * layout.Size, 0});
    }
}

void Arrange(
    TextLayout& layout, const std::vector<Line>& lines, float blank, float lineHeight, const TextBox& box, Fonts& fonts)
{
    const bool isEdited = IsEdited(box.Fit);
    const float size = layout.Size;
    const Rect& area = box.Area;
    const float left = box.X == AlignX::Left ? 0 : box.X == AlignX::Center ? 0.5f : 1;
    const float above = box.Y == AlignY::Top ? 0 : box.Y == AlignY::Middle ? 0.5f : 1;
    // Where a line of this width starts.
    const auto startOf = [&](float width) { return left == 0 ? area.X : area.X + (area.Width - width) * left; };
    const float width = Widest(lines, blank) * size;
    const float height = lineHeight * float(lines.size());
    const float top = above == 0 ? area.Top() : area.Top() - (area.Height - height) * above;
    layout.Area = {startOf(width), top - height, width, height};

    // Centres capital letters vertically in their line.
    float baseline = top - lineHeight / 2 - CapitalMiddle * size;
    Vec2 end;
    for (const Line& line : lines)
    {
        float x = startOf(WidthOf(line, blank) * size);
        for (const TextPart& part : line)
        {
            if (&part != line.data())
                x += float(part.Blanks) * blank * size;
            if (!part.Text.empty())
                layout.Words.push_back({part.Text, {x, baseline}, part.Tint, part.Alpha});
            const float middle = baseline + CapitalMiddle * size;
            if (isEdited)
                AddLetters(layout, part, end, {x, middle}, blank, fonts);
            x += part.Width * size;
            end = {x, middle};
        }
        baseline -= lineHeight;
    }
    if (isEdited)
        layout.Letters.push_back(end);
}
}

TextLayout::TextLayout(Fonts& fonts, std::string_view text, const TextStyle& style, const TextBox& box)
    : Weight(style.Weight),
      Size(style.Size)
{
    std::vector<TextPart> parts = ReadTextParts(fonts, style.Weight, text, !box.IsPlain, IsEdited(box.Fit));
    if (parts.empty() || style.Size <= 0)
        return;
    const float blank = fonts.Width(style.Weight, " ");
    Vec2 room = box.Area.Size();
    if (box.IsPlain && (box.Fit == TextFit::Label || box.Fit == TextFit::Paragraph || IsEdited(box.Fit)))
    {
        // A speech bubble is exactly as wide as its text. A rounding error must not break the text once more.
        room.X += 0.25f;
        const float size = box.Fit == TextFit::Label ? Size * SmallestLabelScale : Size;
        BreakLongWords(parts, fonts, style.Weight, room.X / size);
    }

    std::vector<Line> lines = Break(parts, blank, box.Fit == TextFit::EditedLines ? room.X / Size : INFINITY);
    const float widest = Widest(lines, blank);
    if (box.Fit == TextFit::Ellipsis && widest * Size > room.X)
    {
        Shorten(parts, fonts, style.Weight, blank, room.X / Size);
        lines = {Line(parts)};
    }
    else if (box.Fit == TextFit::Label && widest * Size > room.X && widest * Size * SmallestLabelScale <= room.X)
        Size = room.X / widest;
    else if (box.Fit == TextFit::Label || box.Fit == TextFit::Paragraph)
    {
        if (box.Fit == TextFit::Label && widest * Size > room.X)
            Size *= SmallestLabelScale;
        const auto isTooLarge = [&]
        {
            const float height = Size + style.LineSpacing * Size * float(lines.size() - 1);
            return Widest(lines, blank) * Size > room.X + 0.5f || height > room.Y + 0.5f;
        };
        lines = BreakEvenly(parts, blank, room.X / Size);
        while (isTooLarge() && Size > style.Size * SmallestScale)
        {
            Size *= 0.95f;
            lines = BreakEvenly(parts, blank, room.X / Size);
        }
    }
    Arrange(*this, lines, blank, style.LineSpacing * Size, box, fonts);
}
