#include "kit/widgets/TabNavigators.h"

void SimpleTabNavigator::AddTab(Toggle& toggle, Node& page)
{
    const size_t index = _pages.size();
    page.SetActive(index == _startPage);
    _pages.push_back(page);
    toggle.OnValueChanged.Add(
        this,
        [index](SimpleTabNavigator& self, bool isOn)
        {
            if (isOn)
                self.ShowPage(index);
        });
}

void SimpleTabNavigator::ShowPage(size_t index)
{
    for (size_t i = 0; i < _pages.size(); ++i)
        _pages[i]->SetActive(i == index);
}

Sequence TabNavigator::ShowNextPage()
{
    constexpr float duration = 0.3f;
    const Ref<Image> current = _dots.at(_current);
    const Ref<Image> next = _dots.at(++_current);
    next->GetNode().SetActive(true);
    next->SetAlpha(0);
    const float distance = GetNode().Size().X * float(_current) / float(_dots.size());
    Sequence sequence;
    sequence.Append(Tween::MoveX(this, -distance, duration))
        .Join(Tween::Alpha(current, 0, duration)
                  .OnComplete(&*current, [](Image& dot) { dot.GetNode().SetActive(false); }))
        .Join(Tween::Alpha(next, 1, duration));
    return sequence;
}

void TabNavigator::ResetPages()
{
    _current = 0;
    GetNode().SetPosition({0, GetNode().Position().Y});
    for (const Ref<Image>& dot : _dots)
    {
        dot->SetAlpha(1);
        dot->GetNode().SetActive(dot == _dots.front());
    }
}
