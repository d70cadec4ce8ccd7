-- Events that end while the player looks at them, and what the answer to an invitation leads to.
require "way/dive"
require "way/events"

local Invitation = "CustomEventStartDialogController"

local function awaitInvitation()
    for _ = 1, 3 do
        run(2)
        if visible(Invitation) then return true end
        finishLevel()
        tapSoon "ContinueButton"
    end
    return false
end

-- If the game is killed before the player has answered, the invitation comes again.
comeBack(33)
for _ = 1, 2 do
    dismiss()
    play()
    check(awaitInvitation())
    comeAgain()
end
dismiss()
play()
check(awaitInvitation())

-- "Not now" applies for the rest of the day.
tapSoon "SkipButton"
dismiss()
back()
run(1)
check(screen() == "menu")
play()
check(not awaitInvitation() and #marks() == 0)
comeAgain "2026-03-03T10:00:00"
dismiss()
play()
check(awaitInvitation())
tapSoon "SkipButton"

-- After the end there is no invitation any more. The button opens the closed market.
comeAgain "2026-03-03T11:00:00"
dismiss()
tapSoon "TradeButton"
run(1)
check(visible(Invitation))
pause()
clock "2026-03-05T08:00:00"
resume()
run(2)
check(not visible(Invitation))
dismiss()
tapSoon "TradeButton"
run(1)
check(visible(Market .. "/Closed"))
dismiss()

-- Newer progress arrives while the player accepts in the cove: the player stays there, and the screen still works.
comeBack(33)
dismiss()
play()
check(awaitInvitation())
tapSoon "SkipButton"
dismiss()
back()
awaitMenu()
dismiss()
tapSoon "TradeButton"
tapSoon "StartButton"
restoreDive(diveSnapshot(2, 5))
run(3)
tap "PlayButton"

-- The market stays open when the clock is put right. At its end it changes to the closed market without ever
-- disappearing.
joinTrading()
deviceClock(-7200)
comeAgain "2026-03-03T11:00:00"
dismiss()
tapSoon "TradeButton"
await(Market)
deviceClock(0)
run(1)
check(visible(Market))
local open = #dialogs()
clock "2026-03-05T08:00:00"
for _ = 1, 20 do
    run(0.1)
    check(visible(Market) and #dialogs() == open)
end
check(visible(Market .. "/Closed"))
picture "closed.png"
