-- Whatever documents and saved data say, a crossword can be played, helped and left, and a depth point passed.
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

-- A save of a longer map stands at the last level, and the map can be scrolled within its window only.
onTheMap{saved = {_DepthsSecrets_LevelIden = 5000}}
check(diveLevel() == 300)
for _ = 1, 12 do
    drag("DiveDepth", "NavBar/Main")
    run(0.5)
end
check(not visible "DiveLevel300" and not visible "DiveLevel200")
picture "dive-scrolled.png"
