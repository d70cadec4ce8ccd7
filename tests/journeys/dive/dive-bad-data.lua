-- Whatever documents and saved data say, the player can play a crossword, use helpers, leave it, and pass a depth
-- point.
require "way/dive"
require "way/hints"

local documents = {
    {},
    {EnergyConfig = {max_energy = -3, cooldown_time_in_minutes = -1, energy_per_cooldown = -1, energy_per_level = -2},
        RewardConfig = {RewardSlotsConfig = {{slot = {}}, {slot = {Coins = {-5}}}, {slot = {Hint_1 = {0}}},
            {slot = {Energy = {400}}}, {slot = {Coins = {7}}}}},
        ScreenConfig = {max_scroll_offset_from_bottom = -1, hand_cursor_show_delay_sec = -1}},
}
for _, document in ipairs(documents) do
    onTheMap{saved = {_DepthsSecrets_LevelIden = -7, _DepthSecrets_CurrentElementen = '{"Id":3,"ElementType":"Level"}'}}
    check(diveLevel() == 1)
    setConfig("depth_secrets_config", document)
    run(3)
    for _, number in ipairs{6, 12} do
        diveTo(number)
        run(0.2)
        awaitMark()
        startDiveLevel()
        check(help(1) >= 1)
        solveCrossword()
        backToMap "ContinueButton"
        check(depth() == number and visible("DiveLevel" .. number + 1))
    end
end

-- Records that cannot be read count as absent, and the others keep what they hold.
onTheMap{saved = {_DepthsSecrets_LevelIden = 11, _DepthSecrets_CurrentElementen = "{", _DepthSecrets_CurrentRewarden = "[?",
    _DepthsSecrets_LevelBoardStateen = "x", _DepthsSecrets_LevelBoardModelen = "[1", _DepthSecrets_IsOpeneden = "y",
    _DepthSecrets_OwedChestsen = -4, _DepthSecrets_LastLevelCompleteDate = "0-77", _EnergyCount = "?",
    _EnergyLastSavedUpdateTime = "never", _RVHintLastUsedTime = "?", _DailyMechanicEndDateDate_StarDay = "soon",
    _DailyMechanicCollectedElements_StarDay = "many", _RewardedHintsUsed22 = "x"}}
check(diveLevel() == 12 and energy() == 6 and #depthReward() == 3)
startDiveLevel()
check(help(1) >= 1)
solveCrossword()
backToMap "ContinueButton"
check(depth() == 12 and #exceptions() >= 2)

-- Random input on the final screen leaves nothing locked.
for seed = 1, long() and 10 or 1 do
    onTheMap{saved = {_DepthsSecrets_LevelIden = 9 + seed % 3}}
    startDiveLevel()
    solve()
    run(2)
    fumble(40, seed)
    dismiss()
    runUntil(function() return not locked() end, 20)
end

-- A save from a longer map continues at the last level, and scrolling only reaches the part of the map around it.
onTheMap{saved = {_DepthsSecrets_LevelIden = 5000}}
check(diveLevel() == 300)
for _ = 1, 12 do
    drag("DiveDepth", "NavBar/Main")
    run(0.5)
    local marks, ends = diveMarks(), 0
    for name in pairs(marks) do ends = ends + (marks[tostring(tonumber(name) + 1)] and 0 or 1) end
    check(ends == 1, "the row of marks has a gap")
end
check(not visible "DiveLevel300" and not visible "DiveLevel200")
picture "dive-scrolled.png"

-- Even an absurd number of owed chests comes to an end.
onTheMap{saved = {_DepthSecrets_OwedChestsen = 2147483647}}
check(saved "_DepthSecrets_OwedChestsen" == 0)
