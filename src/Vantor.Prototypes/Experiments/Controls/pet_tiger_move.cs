#pragma warning disable IDE1006 // The names are those of the first experiments.

namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>A tiger that is played directly: it walks, runs and jumps by keys, and attacks by the mouse buttons.</summary>
public sealed class pet_tiger_move : Toy
{
    /// <summary>In metres per second. It keeps the tiger pressed to the ground.</summary>
    const float GroundedFall = -2;

    const float DampingSeconds = 0.1f, NoDirectionSquared = 1e-10f;

    public float moveSpeed, walkSpeed, runSpeed;
    public Vector3 moveDirection, velocity;
    public bool isGrounded;
    public float groundCheckDistance;
    public string[] groundMask = [];

    /// <summary>Negative, to pull down.</summary>
    public float gravity;

    public float jumpHeight;

    CapsuleMover controller = null!;
    Animator anim = null!;

    protected override string? Missing => controller == null ? "character mover" : anim == null ? "animator" : null;

    /// <summary>In the air the direction isn't scaled, so the tiger drifts at one metre per second however fast it came.</summary>
    public void Move()
    {
        isGrounded = Game.World.IsSphereTouching(Position, groundCheckDistance, groundMask);
        if (isGrounded && velocity.Y < 0)
            velocity.Y = GroundedFall;

        moveDirection = Object.Forward * Game.Axis("Vertical");
        if (isGrounded)
        {
            ChooseGait();
            moveDirection *= moveSpeed;
            if (Game.Keyboard.WasPressed(Key.Space))
                Jump();
        }
        controller.Move(moveDirection * Time.Delta);

        velocity.Y += gravity * Time.Delta;
        controller.Move(velocity * Time.Delta);
    }

    public void Walk()
    {
        EaseSpeedTo(0.5f);
        moveSpeed = walkSpeed;
    }

    public void Run()
    {
        EaseSpeedTo(1);
        moveSpeed = runSpeed;
    }

    public void Idle() => EaseSpeedTo(0);

    public void Jump()
    {
        velocity.Y = MathF.Sqrt(jumpHeight * -2 * gravity);
        anim.Trigger("play_leap");
    }

    public void Attack01() => anim.Trigger("play_attack01");

    public void Attack02() => anim.Trigger("play_attack02");

    protected override void TakeReferences() => (controller, anim) = (Object.Get<CapsuleMover>()!, Object.Find<Animator>()!);

    protected override void Step()
    {
        Move();
        if (Game.WasButtonPressed("Fire1"))
            Attack01();
        if (Game.WasButtonPressed("Fire2"))
            Attack02();
    }

    void ChooseGait()
    {
        if (moveDirection.LengthSquared() < NoDirectionSquared)
            Idle();
        else if (Game.Keyboard.IsHeld(Key.LeftShift))
            Run();
        else
            Walk();
    }

    void EaseSpeedTo(float goal) => anim.Set("speed", float.Lerp(goal, anim.Number("speed"), MathF.Exp(-Time.Delta / DampingSeconds)));
}
