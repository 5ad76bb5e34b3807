"""The models. Each file lists its own in MODELS, as {name: build(name)}; files that start with _ hold shared parts and clips."""
