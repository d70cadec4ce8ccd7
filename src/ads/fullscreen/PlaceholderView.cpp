#include "ads/fullscreen/PlaceholderView.h"

Task<> PlaceholderView::Show(CancelToken token)
{
    _cancellationToken = std::move(token);
    return OnShow();
}

Task<> PlaceholderView::AwaitClick(CancelToken token)
{
    CancelAwaitClick();
    const CompletionSource<> click;
    _click = click;
    _clickRegistration = token.Register([click] { click.SetCancelled(); });
    return click.GetTask();
}

Task<> PlaceholderView::Hide()
{
    CancelAwaitClick();
    return OnHide();
}

void PlaceholderView::Dispose()
{
    TakeClickWait();
}

void PlaceholderView::OnClick()
{
    if (_cancellationToken.IsCancelled())
        CancelAwaitClick();
    else
        CompleteAwaitClick();
}

void PlaceholderView::CompleteAwaitClick()
{
    if (const auto click = TakeClickWait())
        click->SetResult();
}

std::optional<CompletionSource<>> PlaceholderView::TakeClickWait()
{
    _clickRegistration.Remove();
    return std::exchange(_click, std::nullopt);
}

void PlaceholderView::CancelAwaitClick()
{
    if (const auto click = TakeClickWait())
        click->SetCancelled();
}
