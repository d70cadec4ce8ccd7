-- The sizes of everything that the game has saved, in bytes, by saved key and by file.
function keptSizes()
    local sizes = {}
    for line in io.lines(dataFolder() .. "/player.dat") do sizes[line:match "^[^\t]*"] = #line end
    local files = io.popen("cd " .. dataFolder() .. " && find . -type f ! -name 'player.dat*' -printf '%s %p\\n'")
    for line in files:lines() do sizes[line:match " (.*)"] = tonumber(line:match "^%d+") end
    files:close()
    return sizes
end

-- Logs what has grown since then, and counts names together that differ only in numbers. Returns the sum for all names
-- that match none of the patterns.
function growthSince(before, keptForGood)
    local growth, names, sum = {}, {}, 0
    for sign, sizes in pairs{[1] = keptSizes(), [-1] = before} do
        for name, size in pairs(sizes) do
            name = name:gsub("%d+", "#")
            if not growth[name] then names[#names + 1] = name end
            growth[name] = (growth[name] or 0) + sign * size
        end
    end
    table.sort(names)
    for _, name in ipairs(names) do
        local counts = true
        for _, pattern in ipairs(keptForGood) do counts = counts and not name:find(pattern) end
        if counts then sum = sum + growth[name] end
        if growth[name] > 60 then log(name .. " has grown by " .. growth[name] .. " bytes") end
    end
    return sum
end
