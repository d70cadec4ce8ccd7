-- What changes while the player looks at the tournament or the leaderboard, or has just left them.
require "way/tournament"

local function playLevel()
    toTab "Main"
    dismiss()
    tapSoon "PlayButton"
    run(2)
    dismiss()
    finishLevel()
    tapSoon "FinalScreen/ContinueButton"
    run(3)
    dismiss()
    tapSoon "BackButton"
    run(2)
    dismiss()
end

-- The list shows the rivals' new places, and the popup with a prize stays open.
competitor(1)
for i = 1, 5 do rival("rival" .. i, 10 * i, 1) end
toTab "Tournament"
run(1)
tap "Row1"
rival("late", 900, 1)
run(1)
check(text "Row1/Name" == "late" and visible "PrizePopup")
picture "prize.png"

-- If the end is moved, the countdown changes.
local path = "tree/Tournament/" .. currentWeek() .. "/!Meta"
local meta = document(path)
local before = text "TimePane/Time"
meta.EndTime = meta.EndTime - 2 * 86400 * 1000
setDocument(path, meta)
run(1.5)
check(text "TimePane/Time" ~= before, before)

-- New points are shown when the player comes back from a level.
playLevel()
toTab "Tournament"
local own = tournament()
check(own.score > 0 and text("Row" .. own.place .. "/Score") == tostring(own.score))

-- A place from an earlier week is not compared with this week's.
run(5)
kill()
for _, date in ipairs{"2026-03-10", "2026-03-17", "2026-03-24"} do
    clock(date .. "T10:00:00")
    run(1)
end
for i = 1, 5 do rival("rival" .. i, 10 * i, 1) end
restart()
awaitState "Active"
awaitMenu()
dismiss()
run(1)
check(tournament().place > 1 and not visible "NavBar/Tournament/Notification")

-- After a level, the leaderboard shows the points that were just earned.
publishGates{Tournament = false}
toTab "Leaderboard"
dismiss()
run(4)
local points = text "PlayerScore"
playLevel()
toTab "Leaderboard"
dismiss()
run(4)
check(text "PlayerScore" ~= points, points)
