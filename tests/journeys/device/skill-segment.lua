-- Levels 5 to 14 show how fast the player is, even if the game is killed right after the last word of each.
require "way/player"

local function beginAt(protectedLevel)
    start{date = "2026-03-01", saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _l_TotalLevelId_en = protectedLevel}}
    run(2)
end

local function solveIn(seconds)
    dismiss()
    play()
    dismiss()
    run(seconds - 3)
    solve()
end

local fifthLevel, twentyFirstLevel = "VGVzc2FDb3ZlMSM0", "VGVzc2FDb3ZlMSMyMA=="
for seconds, segment in pairs(long() and {[30] = "Fast", [60] = "Middle", [100] = "Slow"} or {[30] = "Fast"}) do
    beginAt(fifthLevel)
    local assigned = 0
    for number = 5, 14 do
        check(property "skill_segment" == "None")
        solveIn(seconds)
        check(level() == number)
        assigned = assigned + reported "skill_segment_assigned"
        kill()
        restart()
        run(2)
    end
    check(assigned == 1 and property "skill_segment" == segment, seconds .. " s: " .. property "skill_segment")
    check(saved "_SegmentationData_en" == nil)
end

-- A player who has more levels already is given no segment.
beginAt(twentyFirstLevel)
solveIn(5)
check(reported "skill_segment_skip" == 1)
restart()
run(2)
solveIn(5)
check(reported "skill_segment_skip" == 0 and property "skill_segment" == "None")
