-- A player who joins the events of the week, by the schedule that comes with the game.
require "way/letters"
require "way/shop"

Market, Steps = "CustomEventTradeDialogController", "MarathonEventDialogController"

function await(dialog)
    runUntil(function() return visible(dialog .. "/CloseButton") end)
    run(1)
end

-- Joins the trading and stays in a level with keepsakes. For this player a week of trading begins on 2 March 2026, and
-- on every second Monday.
function joinTrading(options)
    comeBack(33, options)
    dismiss()
    play()
    tapSoon "StartButton"
    dismiss()
    check(marks()[1] == "CustomEvent")
end

-- A player who has installed the game on that same Monday gets the marathon instead.
function joinMarathon(options)
    options = options or {}
    options.saved = {_InstallDate = 20514 * 24 + 9}
    comeBack(20, options)
    dismiss()
    play()
    tapSoon "StartButton"
    dismiss()
    check(visible "MarathonButton")
end

function trade()
    tapSoon "AcceptButton"
    tapSoon "RewardScreen/CollectButton"
    runUntil(function() return not visible "RewardScreen" end)
    run(2)
end
